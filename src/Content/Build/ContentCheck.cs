using Velda.Sources;

namespace Velda.Content.Build;

/// <summary>Looks for what would hang or stay silent in play. Every class derived from this one runs in every build.</summary>
public abstract class ContentCheck
{
    /// <summary>The folder "content".</summary>
    protected string Sources { get; private set; } = "";
    protected MasterSources Tables { get; private set; } = null!;
    protected AssetCatalog Assets { get; private set; } = null!;
    protected Faults Faults { get; private set; } = null!;

    protected abstract void Run();

    public static void RunAll(string sources, MasterSources tables, AssetCatalog assets, Faults faults)
    {
        foreach (var type in typeof(ContentCheck).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ContentCheck)) && !type.IsAbstract))
        {
            var check = (ContentCheck)Activator.CreateInstance(type)!;
            (check.Sources, check.Tables, check.Assets, check.Faults) = (sources, tables, assets, faults);
            try
            {
                check.Run();
            }
            catch (Exception exception)
            {
                faults.Add(type.Name, exception);
            }
        }
    }
}
