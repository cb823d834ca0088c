namespace Velda.Server;

/// <summary>The server's chance. Requests are served one at a time, so one generator does; a test may seed it.</summary>
static class Dice
{
    public static Random Shared { get; set; } = Random.Shared;
}
