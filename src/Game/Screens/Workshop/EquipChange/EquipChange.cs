/*
 * Drives the equipment change as a stack of three screens, of which the top one is showing. Launch
 * pushes the first screen, the screens' callbacks push the next or go back, and Switch hides the
 * old screen before it shows the new one. The chosen slayer and slot live here and are passed to a
 * screen each time it shows, so they must be set before the switch. Going back from the bottom
 * screen ends the whole thing through Terminate.
 */
using Workshop;

namespace Velda;

/// <summary>Changes what slayers wear, in three screens: the slayers, the slots of one, and the pieces for a slot.</summary>
public class EquipChange : SceneComponent
{
    public const string DefaultBlueprintPath = "UI/Scenens/EquipChange/EquipChange.blueprint";

    public enum Step
    {
        CharaSelect,
        CharaDetail,
        EquipSelect,
    }

    [SceneField] EquipChangeCharaSelect m_CharaSelect = null!;
    [SceneField] EquipChangeCharaDetail m_CharaDetail = null!;
    [SceneField] EquipChangeEquipSelect m_EquipSelect = null!;
    [SceneField] BackButton m_BackButton = null!;
    [SceneField] SceneNode m_TouchGaurd = null!;

    /// <summary>
    /// The path back, with the visible screen on top. After list, slayer and slot it holds
    /// CharaSelect, CharaDetail, EquipSelect; Launch with a known slayer starts at CharaDetail, so
    /// one step back from there ends the change.
    /// </summary>
    readonly Stack<Step> m_StepStack = [];
    CharaDataWithMst m_chara = null!;
    EQUIP_TYPE m_EquipType;

    /// <summary>The player has gone back from the first screen.</summary>
    public Action? NotifyTerminateComplete { get; set; }

    bool EnableInput
    {
        set
        {
            // The guard is the inverse of the input: it is active while input is off, and the back
            // button is switched along with it.
            m_TouchGaurd.SetActive(!value);
            m_BackButton.Enable = value;
        }
    }

    /// <param name="charaId">Whose slots show first; 0 begins with the list of all.</param>
    public void Launch(uint charaId, Action? onComplete)
    {
        Node.SetActive(true);
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.Workshop_Change);
        // An ID that finds no slayer also falls through to the list.
        if (MngCharaData.FindAtCharaId(charaId) is { } chara) OpenChara(chara, onComplete);
        else SwitchForward(Step.CharaSelect, onComplete);
    }

    /// <summary>Ends it from any depth.</summary>
    public void Terminate(Action? onComplete)
    {
        var tasks = new SingleTask();
        // An empty stack means that no screen is showing, so there is nothing to hide and only the
        // node is switched off.
        if (m_StepStack.TryPeek(out var shown))
        {
            // Input stays off after the end; the Switch of the next Launch turns it on again.
            EnableInput = false;
            tasks.Add(ended => MenuOf(shown).Hide(isForward: false, ended));
        }
        // Clearing here lets the next Launch start from an empty stack. The hide task isn't
        // affected, since it has captured the screen in shown.
        m_StepStack.Clear();
        tasks.Add(() => Node.SetActive(false));
        tasks.Play(onComplete);
    }

    protected override void OnWake()
    {
        m_CharaSelect.NotifyDecideChara = chara => OpenChara(chara, null);
        m_CharaDetail.NotifySelectEquip = OpenSlot;
        m_EquipSelect.NotifyComplete = SwitchBackward;
        m_BackButton.OnClick(SwitchBackward);
    }

    void OpenChara(CharaDataWithMst chara, Action? onComplete)
    {
        m_chara = chara;
        SwitchForward(Step.CharaDetail, onComplete);
    }

    void OpenSlot(EQUIP_TYPE equipType)
    {
        // A slayer on an expedition can be looked at but not changed, so the slot is refused
        // before anything is pushed.
        if (m_chara.IsExpedition)
        {
            Dialog.Tell(SystemTextKey.EquipChange_ExpeditionBlock_Dialog_Title.ToText(),
                SystemTextKey.EquipChange_ExpeditionBlock_Dialog_Message.ToText(m_chara.CharaName));
            return;
        }
        m_EquipType = equipType;
        SwitchForward(Step.EquipSelect, null);
    }

    void SwitchForward(Step step, Action? onComplete)
    {
        // Peek must come before Push, or the new screen would be taken for the one to hide. It is
        // null on the first screen.
        Step? covered = m_StepStack.Count > 0 ? m_StepStack.Peek() : null;
        m_StepStack.Push(step);
        Switch(covered, step, isForward: true, onComplete);
    }

    void SwitchBackward()
    {
        // Arguments are evaluated from left to right: Pop yields the screen to leave, and Peek
        // then sees the one below it. From EquipSelect over CharaDetail this hides the first and
        // shows the second.
        if (m_StepStack.Count <= 1) Terminate(NotifyTerminateComplete);
        else Switch(m_StepStack.Pop(), m_StepStack.Peek(), isForward: false, null);
    }

    void Switch(Step? from, Step to, bool isForward, Action? onComplete)
    {
        // Locked until both animations are over, so that a tap meanwhile can't push or pop a
        // second time.
        EnableInput = false;
        var tasks = new SingleTask();
        if (from is { } left) tasks.Add(ended => MenuOf(left).Hide(isForward, ended));
        tasks.Add(ended => Show(to, isForward, ended));
        tasks.Play(() =>
        {
            EnableInput = true;
            onComplete.Call();
            NavigationUI.PlayFirstNavi(FirstNaviKey.EquipChange, null);
        });
    }

    void Show(Step step, bool isForward, Action ended)
    {
        switch (step)
        {
            case Step.CharaSelect: m_CharaSelect.Show(isForward, ended); break;
            case Step.CharaDetail: m_CharaDetail.Show(m_chara, isForward, ended); break;
            case Step.EquipSelect: m_EquipSelect.Show(m_chara, m_EquipType, ended); break;
        }
    }

    WorkshopMenu MenuOf(Step step) => step switch
    {
        Step.CharaSelect => m_CharaSelect,
        Step.CharaDetail => m_CharaDetail,
        _ => m_EquipSelect,
    };
}
