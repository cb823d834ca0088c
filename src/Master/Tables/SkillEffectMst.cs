/*
 * Sorts an effect's target type by side; a type in neither list, such as one for a place, counts
 * as neither rival nor enemy.
 */
namespace Velda;

public sealed partial class SkillEffectMst
{
    public bool IsRivalTargetType =>
        TargetType is TARGET_TYPE.OTHER_CHARA or TARGET_TYPE.OTHER_CHARA_TOP or TARGET_TYPE.OTHER_CHARA_ALL
            or TARGET_TYPE.OTHER_CHARA_AROUND;

    public bool IsEnemyTargetType =>
        TargetType is TARGET_TYPE.ENEMY or TARGET_TYPE.ENEMY_ALL or TARGET_TYPE.ENEMY_AROUND or TARGET_TYPE.SELF_ENEMY_AROUND;

    public bool IsTargetTeam => TargetTeamFlg > 0;
}
