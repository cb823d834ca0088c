/*
 * Keeps a small model of the stage, updated by Follow, and returns a complaint when a line does
 * not fit it. The lines of one story must come in order and to an instance of their own, since the
 * sets and flags carry over from call to call.
 */
namespace Velda.Content.Stories;

/// <summary>Follows a story's stage from line to line, and finds what the player would not see, or see twice.</summary>
public sealed class StageRules(Func<string, bool> isModel)
{
    readonly HashSet<string> m_seen = [], m_transparent = [];
    /// <summary>
    /// The screen starts covered. It is the cover that fades: FadeIn brings it on and FadeOut takes
    /// it away.
    /// </summary>
    bool m_isFramed, m_isCovered = true, m_hasWindow;

    /// <summary>What is wrong with the next line; null when nothing is.</summary>
    public string? Follow(ScriptLine line)
    {
        var who = line.Fields.ElementAtOrDefault(1) ?? "";
        switch (line.Command)
        {
            case "SetScene": m_isFramed = true; break;
            case "FadeIn" or "FadeOut": m_isCovered = line.Command == "FadeIn"; break;
            case "ShowWindow" or "HideWindow": m_hasWindow = line.Command == "ShowWindow"; break;
            case "ScriptChange": return "the game writes this line itself";
            case "Talk" or "Narration" when m_isCovered: return "the screen is covered: a FadeOut must come first";
            case "Talk" or "Narration" when !m_hasWindow: return "there is no window: a ShowWindow must come first";
            // Must stand before the next case, which would let the character in. The stage stays
            // as it was, so later lines for this character are reported too.
            case "SlideInCharacter" when m_transparent.Contains(who): return $"{who} has faded out, and would slide in unseen";
            case "ShowCharacter" or "FadeInCharacter" or "SlideInCharacter": return Enter(who);
            case "HideCharacter" or "FadeOutCharacter" or "SlideOutCharacter":
                // Sliding out leaves a character opaque, so it may slide in again; after the other
                // two only ShowCharacter or FadeInCharacter brings it back.
                if (line.Command != "SlideOutCharacter") m_transparent.Add(who);
                return m_seen.Remove(who) ? null : $"{who} is not on the stage";
            case "ChangePosition" or "CharacterVibration" or "PlayMotion" or "Expression" when !m_seen.Contains(who):
                return $"{who} is not on the stage";
        }
        return null;
    }

    string? Enter(string who)
    {
        // Entered before the checks, so that a complaint here does not cause "not on the stage"
        // for the lines that follow.
        m_seen.Add(who);
        m_transparent.Remove(who);
        if (!m_isFramed) return "a SetScene must come before the first character";
        // Only models count towards the limit, and exactly LOAD_MAX_CHARA of them are allowed.
        return m_seen.Count(isModel) > AdvCharacterManager.LOAD_MAX_CHARA ? $"too many on the stage: {string.Join(", ", m_seen)}" : null;
    }
}
