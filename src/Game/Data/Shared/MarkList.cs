namespace Common;

/// <summary>Ids that the options remember, such as those of new things. The options are saved when one comes or goes.</summary>
sealed class MarkList<TId>(Func<CloudOptionSaveData, List<TId>> list)
{
    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;

    List<TId> Ids => list(Options.m_CloudData!);

    public bool Contains(TId id) => Ids.Contains(id);

    /// <summary>For tests of many ids.</summary>
    public HashSet<TId> ToSet() => [.. Ids];

    public void Add(IEnumerable<TId> ids)
    {
        var added = ids.Except(Ids).ToList();
        if (added.Count == 0) return;
        Ids.AddRange(added);
        Options.Save();
    }

    public void Remove(IEnumerable<TId> ids)
    {
        var removed = ids.ToHashSet();
        RemoveAll(removed.Contains);
    }

    public void RemoveAll(Predicate<TId> match)
    {
        if (Ids.RemoveAll(match) > 0) Options.Save();
    }
}
