/*
 * Answers questions about a model's JSON description from a tree that is parsed once, when the
 * object is made. The Exist methods tell whether a key holds a value, and the Get methods read it.
 * List entries are reached through Entry, or through Motion for the lists grouped by motion name,
 * and whole lists through All. A missing key, list or index gives null, zero or a default, while a
 * value of the wrong JSON kind throws when it is read.
 */
using System.Text.Json.Nodes;

namespace Velda;

/// <summary>Reads a model's description from JSON.</summary>
public sealed class Puppet2DJsonParser(string text) : IPuppet2DParser
{
    const string NAME = "name", ID = "id", MODEL = "model", TEXTURES = "textures", HIT_AREAS = "hit_areas", PHYSICS = "physics";
    const string POSE = "pose", EXPRESSIONS = "expressions", MOTIONS = "motions", SOUND = "sound", FADE_IN = "fade_in";
    const string FADE_OUT = "fade_out", VALUE = "val", FILE = "file", INITIAL_PART_VISIBLE = "init_parts_visible";
    const string INITIAL_PARAMETER = "init_param", LAYOUT = "layout";
    /// <summary>
    /// Milliseconds, used when the motion or its fade key is missing.
    /// </summary>
    const int DefaultFade = 1000;

    /// <summary>
    /// Malformed text throws here, in the constructor, so no parser exists without a parsed tree.
    /// </summary>
    readonly JsonNode m_root = JsonNode.Parse(text)!;

    /// <summary>
    /// The indexer gives null both for a missing key and for a JSON null, so the two count alike as
    /// absent.
    /// </summary>
    public bool ExistModelName() => m_root[NAME] is not null;
    public bool ExistModelFileName() => m_root[MODEL] is not null;
    public bool ExistTextureFiles() => m_root[TEXTURES] is not null;
    public bool ExistPhysicsFileName() => m_root[PHYSICS] is not null;
    public bool ExistPoseFileName() => m_root[POSE] is not null;
    public bool ExistExpressions() => m_root[EXPRESSIONS] is not null;
    public bool ExistLayout() => m_root[LAYOUT] is not null;
    public bool ExistHitAreas() => m_root[HIT_AREAS] is not null;
    public bool ExistMotions() => m_root[MOTIONS] is not null;
    /// <summary>
    /// The ?. lets a description without any motions answer false instead of throwing.
    /// </summary>
    public bool ExistMotion(string name) => m_root[MOTIONS]?[name] is not null;
    public bool ExistMotionSoundFileName(string name, int index) => Motion(name, index)?[SOUND] is not null;
    public bool ExistMotionFadeInTime(string name, int index) => Motion(name, index)?[FADE_IN] is not null;
    public bool ExistMotionFadeOutTime(string name, int index) => Motion(name, index)?[FADE_OUT] is not null;
    public bool ExistInitialParameter() => m_root[INITIAL_PARAMETER] is not null;

    public string? GetModelName() => (string?)m_root[NAME];
    public string? GetModelFileName() => (string?)m_root[MODEL];

    public int GetTextureFileCount() => Count(m_root[TEXTURES]);
    public string? GetTextureFileName(int index) => (string?)Entry(TEXTURES, index);
    public string?[]? GetTextureFileNames() => All(TEXTURES, GetTextureFileName);

    public string? GetPhysicsFileName() => (string?)m_root[PHYSICS];
    public string? GetPoseFileName() => (string?)m_root[POSE];

    public int GetExpressionCount() => Count(m_root[EXPRESSIONS]);
    /// <summary>
    /// Expressions are objects, so the file is one key deeper than in the textures, whose entries
    /// are plain strings.
    /// </summary>
    public string? GetExpressionFileName(int index) => (string?)Entry(EXPRESSIONS, index)?[FILE];
    public string?[]? GetExpressionFileNames() => All(EXPRESSIONS, GetExpressionFileName);
    public string? GetExpressionName(int index) => (string?)Entry(EXPRESSIONS, index)?[NAME];
    public string?[]? GetExpressionNames() => All(EXPRESSIONS, GetExpressionName);

    /// <summary>
    /// Null without a layout. Each value has to be a number: a null among them throws.
    /// </summary>
    public Dictionary<string, float>? GetLayout() =>
        m_root[LAYOUT]?.AsObject().ToDictionary(static entry => entry.Key, static entry => (float)entry.Value!);

    public int GetHitAreaCount() => Count(m_root[HIT_AREAS]);
    public string? GetHitAreaID(int index) => (string?)Entry(HIT_AREAS, index)?[ID];
    public string? GetHitAreaName(int index) => (string?)Entry(HIT_AREAS, index)?[NAME];

    /// <summary>
    /// An unknown motion name counts as zero, so loops over its motions simply don't run.
    /// </summary>
    public int GetMotionCount(string name) => Count(m_root[MOTIONS]?[name]);
    public string? GetMotionFileName(string name, int index) => (string?)Motion(name, index)?[FILE];
    public string? GetMotionSoundFileName(string name, int index) => (string?)Motion(name, index)?[SOUND];
    /// <summary>
    /// Only a missing value becomes 1000; a fade of 0 in the file stays 0.
    /// </summary>
    public int GetMotionFadeInTime(string name, int index) => (int?)Motion(name, index)?[FADE_IN] ?? DefaultFade;
    public int GetMotionFadeOutTime(string name, int index) => (int?)Motion(name, index)?[FADE_OUT] ?? DefaultFade;
    /// <summary>
    /// The keys of the motions object are the group names that the other motion methods take.
    /// </summary>
    public string[]? GetMotionNames() => m_root[MOTIONS]?.AsObject().Select(static group => group.Key).ToArray();

    public int GetInitialParameterCount() => Count(m_root[INITIAL_PARAMETER]);
    /// <summary>
    /// A missing value reads as 0, which can't be told from a written 0.
    /// </summary>
    public float GetInitialParameterValue(int index) => (float?)Entry(INITIAL_PARAMETER, index)?[VALUE] ?? 0f;
    public string? GetInitialParameterID(int index) => (string?)Entry(INITIAL_PARAMETER, index)?[ID];

    public int GetInitialPartVisibleCount() => Count(m_root[INITIAL_PART_VISIBLE]);
    public float GetInitialPartVisibleValue(int index) => (float?)Entry(INITIAL_PART_VISIBLE, index)?[VALUE] ?? 0f;
    public string? GetInitialPartVisibleID(int index) => (string?)Entry(INITIAL_PART_VISIBLE, index)?[ID];

    /// <summary>
    /// ElementAtOrDefault turns an index below zero or past the end into null, which callers pass
    /// on with ?[ ].
    /// </summary>
    JsonNode? Entry(string list, int index) => m_root[list]?.AsArray().ElementAtOrDefault(index);

    JsonNode? Motion(string name, int index) => m_root[MOTIONS]?[name]?.AsArray().ElementAtOrDefault(index);

    /// <summary>
    /// Null when the list is missing, but empty when it is there without entries. Entries without
    /// text stay as null, so positions match the indices: ["a", null] gives two items.
    /// </summary>
    string?[]? All(string list, Func<int, string?> text) =>
        m_root[list] is null ? null : [.. Enumerable.Range(0, Count(m_root[list])).Select(text)];

    static int Count(JsonNode? list) => list?.AsArray().Count ?? 0;
}
