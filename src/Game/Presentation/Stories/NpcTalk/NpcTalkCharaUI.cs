/*
 * Turns a spoken line into the look of one side of the window. The side opposite the speaker steps
 * back through SetOff, and the other lights up under the speaker's name. A slayer's picture is
 * found by name, and stays as it was when either table has no row.
 */
namespace Velda;

/// <summary>One side of a short talk. The slayer stays in sight, gray, while the other speaks.</summary>
public class NpcTalkCharaUI : SceneComponent
{
    public enum MODE
    {
        None = 0,
        Slayer = 1,
        Npc = 2,
    }

    [SceneField] MODE mMode;
    [SceneField] SceneNode mNameObj = null!;
    [SceneField] Label mName = null!;
    [SceneField] SpriteWidget mCharaImage = null!;

    public void SetUI(NpcTalkScriptContent content)
    {
        // With Sex "OTHER" the Slayer side steps back; a side left at None matches neither case
        // and lights up for both.
        if (mMode == (content.IsNpc ? MODE.Slayer : MODE.Npc))
        {
            SetOff();
            return;
        }
        Node.SetActive(true);
        mCharaImage.SetGrayOut(false);
        mNameObj.SetActive(true);
        mName.Text = content.Name;
        SetCharaImage(content.Name);
    }

    public void SetOff()
    {
        if (mMode == MODE.Slayer) mCharaImage.SetGrayOut(true);
        mNameObj.SetActive(false);
    }

    /// <summary>Only slayers have faces of their own.</summary>
    public void SetCharaImage(string charaName)
    {
        if (mMode != MODE.Slayer || CharaMstTable.FirstOrDefault(row => row.CharaName == charaName) is not { } chara) return;
        if (CharaImageMstTable.FindRow(chara.CharaId) is not { } image) return;
        mCharaImage.SetSpriteName(image.RaceMainSpriteName);
        mCharaImage.Node.SetActive(true);
    }
}
