/*
 * Looks up the granted skill and keeps it once found; a miss is not kept, so the next call
 * searches again.
 */
namespace Velda;

public sealed partial class FriendshipAutoSkillMst
{
    AutoSkillMst? m_autoSkill;

    /// <summary>The passive skill granted.</summary>
    public AutoSkillMst? AutoSkillMst => m_autoSkill ??= AutoSkillMstTable.Instance.TryGetValue(AutoSkillId, out var skill) ? skill : null;
}
