/*
 * Loads the configured models and plays motions and expressions on them. Show fills the buttons
 * and starts the loads; each loaded model passes through Place, which adds it to mPuppet2DObjects,
 * the list that the buttons and the typed commands go over. A collision, by contrast, is answered
 * only on the model where it happened. TextDispatcher reads its text fields and hands them to
 * StartMotions and SetExpressions, so it reaches just the models placed by then.
 */
namespace Velda.Check;

/// <summary>A screen for developers: several models that react together, and each by itself where it is tapped.</summary>
public class Puppet2DMotionCheckRoot : CheckScene
{
    [SceneField] CreateInfo[] mCreateInfos = [];
    [SceneField] MotionUiInfo mSurpriseInfo = new(), mImpatienceInfo = new(), mQuastionInfo = new(), mHeartInfo = new();
    [SceneField] MotionUiInfo mExhilaratingInfo = new(), mAngerInfo = new(), mImpactInfo = new(), mConfusionInfo = new();
    [SceneField] List<TapMotionInfo> mTapMotionInfoList = [];
    [SceneField] CheckButtons mButtons = null!;

    /// <summary>
    /// Filled in the order in which the loads call back, which needn't be that of mCreateInfos.
    /// While it is empty, the motion and expression buttons do nothing.
    /// </summary>
    readonly List<Puppet2DModel> mPuppet2DObjects = [];

    public void OnSurprise() => StartMotionsAndSetExpressions(mSurpriseInfo);
    public void OnImpatience() => StartMotionsAndSetExpressions(mImpatienceInfo);
    public void OnQuestion() => StartMotionsAndSetExpressions(mQuastionInfo);
    public void OnHeart() => StartMotionsAndSetExpressions(mHeartInfo);
    public void OnExhilarating() => StartMotionsAndSetExpressions(mExhilaratingInfo);
    public void OnAnger() => StartMotionsAndSetExpressions(mAngerInfo);
    public void OnImpact() => StartMotionsAndSetExpressions(mImpactInfo);
    public void OnConfusion() => StartMotionsAndSetExpressions(mConfusionInfo);

    public void OnStop() => mPuppet2DObjects.ForEach(static model => model.Controller.StopMotion());

    public void StartMotions(string name, int number) =>
        mPuppet2DObjects.ForEach(model => model.Controller.StartMotion(name, number, Puppet2DUtils.INTERRUPT_MOTION_PRIORITY));

    public void SetExpressions(string name) => mPuppet2DObjects.ForEach(model => model.Controller.SetExpression(name));

    protected override void Show(Action onCompleted)
    {
        mButtons.Add("驚き", OnSurprise);
        mButtons.Add("焦り", OnImpatience);
        mButtons.Add("疑問", OnQuestion);
        mButtons.Add("ハート", OnHeart);
        mButtons.Add("うきうき", OnExhilarating);
        mButtons.Add("怒り", OnAnger);
        mButtons.Add("衝撃", OnImpact);
        mButtons.Add("混乱", OnConfusion);
        mButtons.Add("停止", OnStop);
        // Entries with an empty name are skipped. The call of onCompleted doesn't depend on Place,
        // so the screen may be reported ready before a model has joined the list.
        foreach (var info in mCreateInfos.Where(static info => info.mTestObject != ""))
            Puppet2DCreater.Load(info.mTestObject, Node, model => Place(model, info));
        onCompleted();
    }

    void Place(Puppet2DModel model, CreateInfo info)
    {
        model.Transform.Position = info.mPosition;
        model.Node.AddComponent<Puppet2DInputManager>();
        mPuppet2DObjects.Add(model);
        // The collision handler is attached when the model raises mOnCompleted, and the controller
        // is looked up then, not while Place runs.
        model.mOnCompleted += () => model.Controller.mOnCollide += (_, name, _) =>
        {
            // The name must match exactly, and each match is played in list order: two entries for
            // one part both start their motion, one after the other. A name without an entry does
            // nothing.
            foreach (var tap in mTapMotionInfoList.Where(tap => tap.mPartsName == name)) tap.mMotionInfo.PlayOn(model);
        };
    }

    void StartMotionsAndSetExpressions(MotionUiInfo info) => mPuppet2DObjects.ForEach(info.PlayOn);

    public class CreateInfo
    {
        /// <summary>The name of a model's template: one that the scene referred to would ship with the program.</summary>
        [SceneField] public string mTestObject = "";
        [SceneField] public Vector3 mPosition;
    }

    /// <summary>A motion, and the expression that goes with it.</summary>
    public class MotionUiInfo
    {
        [SceneField] public string mMotionName = "", mExtensionName = "";
        [SceneField] public int mMotionNumber;

        public void PlayOn(Puppet2DModel model)
        {
            model.Controller.StartMotion(mMotionName, mMotionNumber, Puppet2DUtils.INTERRUPT_MOTION_PRIORITY);
            model.Controller.SetExpression(mExtensionName);
        }
    }

    public class TapMotionInfo
    {
        [SceneField] public string mPartsName = "";
        [SceneField] public MotionUiInfo mMotionInfo = new();
    }
}

/// <summary>Plays the motion or the expression whose name was typed.</summary>
public class TextDispatcher : SceneComponent
{
    [SceneField] Puppet2DMotionCheckRoot mMotionCheckRoot = null!;
    [SceneField] TextInput mMotionNameInput = null!, mMotionNumberInput = null!, mExpressionNameInput = null!;
    [SceneField] CheckButtons mButtons = null!;

    public void SendMotionText()
    {
        // Text that is no whole number, an empty field included, starts nothing; "2" plays number
        // 2 of the typed name on each model in the list.
        if (int.TryParse(mMotionNumberInput.Value, out var number)) mMotionCheckRoot.StartMotions(mMotionNameInput.Value, number);
    }

    public void SendExpressionText() => mMotionCheckRoot.SetExpressions(mExpressionNameInput.Value);

    protected override void OnStart()
    {
        mButtons.Add("モーション再生", SendMotionText);
        mButtons.Add("表情を変更", SendExpressionText);
    }
}
