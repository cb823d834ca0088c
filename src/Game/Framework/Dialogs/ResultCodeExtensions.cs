namespace Velda;

/// <summary>What the player is told about a result code of the server.</summary>
public record ResultCodeData(string Title, string Text, string IgnoreText, bool IsTitle, string[] IgnoreSceneNames)
{
    /// <summary>For screens that don't go back to the title. Most codes have no such wording of their own.</summary>
    public string IgnoreText { get; } = string.IsNullOrEmpty(IgnoreText) ? Text : IgnoreText;

    /// <summary>The code sends the player back to the title, and the current scene is not exempt.</summary>
    public bool ReturnsToTitle => IsTitle && !IgnoreSceneNames.Contains(SceneLoader.CurrentSceneName);
}

public static partial class ResultCodeExtensions
{
    /// <summary>
    /// From the downloaded texts once the player is loaded, else from those of the application. A code without a row is a general error.
    /// </summary>
    public static ResultCodeData ToResultCodeData(this RESULT_CODE code)
    {
        if (MngLoadInfo.IsLoaded && ResultCodeMstTable.Instance is { } table)
        {
            var row = Find<ResultCodeMst>(table.TryGetValue, code);
            return new ResultCodeData(row.Title, row.Text, row.IgnoreText, row.IsTitle == 1, row.IgnoreSceneNames);
        }
        var local = Find<LocalResultCodeMst>(LocalResultCodeMstTable.Instance.TryGetValue, code);
        return new ResultCodeData(local.Title, local.Text, local.IgnoreText, local.IsTitle == 1, local.IgnoreSceneNames);
    }

    delegate bool LookUp<T>(string key, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out T row);

    static T Find<T>(LookUp<T> lookUp, RESULT_CODE code) =>
        lookUp(code.ToString(), out var row) || lookUp(nameof(RESULT_CODE.ERROR_GENERIC), out row)
            ? row
            : throw new KeyNotFoundException($"Neither {code} nor the general error has a text");
}
