namespace Velda.Race;

/// <summary>The rivals' skills, and how they catch up.</summary>
public class RivalSettings : DataAsset
{
    /// <summary>The skills of all rivals with one kind of weapon.</summary>
    public class RivalData
    {
        [SceneField] public WEAPON_TYPE mWeapon;
        [SceneField] public uint mAttackSkillId;
        [SceneField] public uint[] mSupportSkillId = [];

        public uint GetSupportSkillId_1() => mSupportSkillId.ElementAtOrDefault(0);
        public uint GetSupportSkillId_2() => mSupportSkillId.ElementAtOrDefault(1);
    }

    [SceneField] public RivalData[] RivalAttackSkillIds = [];

    /// <summary>Blocks that a rival has to be behind the player before it may use a support skill.</summary>
    [SceneField] public int SkillStartDiffBlock = 1;

    /// <summary>Its chance then, in percent for each block.</summary>
    [SceneField] public int SkillBlockRate = 5;

    /// <summary>From this far behind the player a rival gains speed.</summary>
    [SceneField] public float AccelDistance = 3f;
    [SceneField] public float AccelCoefficient = 0.75f, DefaultAccelValue = 1f, MaxAccelValue = 3f, AddAccelValue = 0.01f;

    public RivalData? GetRivalData(WEAPON_TYPE weapon) => Array.Find(RivalAttackSkillIds, data => data.mWeapon == weapon);

    /// <summary>The highest speed factor of a rival that is this far behind.</summary>
    public float GetAccelLimit(float distance) =>
        Math.Clamp((distance - AccelDistance) * AccelCoefficient + 1f, DefaultAccelValue, MaxAccelValue);
}
