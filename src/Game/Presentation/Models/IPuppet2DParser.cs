/*
 * Gives read access to a model's files, expressions, layout, hit areas, motions and starting
 * values. Most lists come as a count with getters by index, so callers ask for the count first.
 */
namespace Velda;

/// <summary>The description of a model. What it lacks is null, or counts 0.</summary>
public interface IPuppet2DParser
{
    string? GetModelName();
    string? GetModelFileName();

    int GetTextureFileCount();
    string? GetTextureFileName(int index);
    string?[]? GetTextureFileNames();

    string? GetPhysicsFileName();
    string? GetPoseFileName();

    int GetExpressionCount();
    string? GetExpressionFileName(int index);
    string?[]? GetExpressionFileNames();
    string? GetExpressionName(int index);
    string?[]? GetExpressionNames();

    Dictionary<string, float>? GetLayout();

    int GetHitAreaCount();
    string? GetHitAreaID(int index);
    string? GetHitAreaName(int index);

    /// <summary>
    /// Motions are grouped by name, and the index counts within that group, not over all motions.
    /// </summary>
    int GetMotionCount(string name);
    string? GetMotionFileName(string name, int index);
    string? GetMotionSoundFileName(string name, int index);
    int GetMotionFadeInTime(string name, int index);
    int GetMotionFadeOutTime(string name, int index);
    string[]? GetMotionNames();

    /// <summary>
    /// An index joins an id to its value; the part visibilities below work the same way.
    /// </summary>
    int GetInitialParameterCount();
    float GetInitialParameterValue(int index);
    string? GetInitialParameterID(int index);

    int GetInitialPartVisibleCount();
    float GetInitialPartVisibleValue(int index);
    string? GetInitialPartVisibleID(int index);
}
