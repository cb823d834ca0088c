namespace Velda;

/// <summary>A screen for developers, which plays a production with something that is made up from a typed id.</summary>
public abstract class ProductionCheck : CheckScene
{
    [SceneField] SceneNode m_form = null!;
    [SceneField] TextField m_BaseId = null!;
    [SceneField] UIButtonEvent m_StartButton = null!;

    /// <summary>What stands in the field at first.</summary>
    protected abstract uint FirstId { get; }

    protected uint BaseId => NumberIn(m_BaseId);

    /// <summary>0 for what is no number.</summary>
    protected static uint NumberIn(TextField field) => uint.TryParse(field.Value, out var number) ? number : 0;

    /// <summary>The card as it is at first, but without the luck that a player's has.</summary>
    protected static CardDataWithMst WithoutLuck(CardMst row) => new(new CardData(new CardDataWithMst(row).Data) { card_luck = 0 });

    protected abstract void OnStartCheck(Action onStart, Action onComplete);

    protected override void Show(Action onCompleted)
    {
        m_BaseId.Value = $"{FirstId}";
        m_StartButton.OnClick(() => OnStartCheck(() => m_form.SetActive(false), () => m_form.SetActive(true)));
        onCompleted();
    }
}
