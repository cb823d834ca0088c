/*
 * Turns a slider's position into a value that DoUpdate hands to the model's controller. SetModel
 * and OnStart both go through Reset, so a new model begins with the bar at rest. Without a model
 * the bar and its label still work, but nothing is sent.
 */
using static Velda.Puppet2DTouchAngleManager;

namespace Velda;

/// <summary>Pushes one parameter of a model. The key R puts it back.</summary>
public class Puppet2DMotionCheckAngleSlider : SceneComponent
{
    /// <summary>
    /// The order counts twice: it indexes s_parameters, and DoUpdate sets instead of adding from
    /// MouthForm on.
    /// </summary>
    public enum PartsType
    {
        Face_x,
        Face_y,
        Eyes_x,
        Eyes_y,
        Body,
        MouthForm,
        MouthOpen,
    }

    static readonly string[] s_parameters =
    [
        PARAM_ANGLE_X, PARAM_ANGLE_Y, PARAM_EYE_BALL_X, PARAM_EYE_BALL_Y, PARAM_BODY_ANGLE_X, Puppet2DController.PARAM_MOUTH_FORM,
        Puppet2DController.PARAM_MOUTH_OPEN_Y,
    ];

    [SceneField] Label m_ValueLabe = null!;
    [SceneField] float m_RangeMin = -1f, m_RangeMax = 1f;
    [SceneField] PartsType m_PartsType;
    Puppet2DModel? m_Model;

    Slider Bar => GetComponent<Slider>()!;

    float Value => float.Lerp(m_RangeMin, m_RangeMax, Bar.Value);

    public void SetModel(Puppet2DModel model)
    {
        m_Model = model;
        Reset();
    }

    public void Reset()
    {
        // Puts the bar where Value is 0, given an m_RangeMin at or below 0: for -10 to 30 that is
        // 10 / 40 = 0.25, and Lerp gives 0 there.
        Bar.Value = Math.Abs(m_RangeMin) / (m_RangeMax - m_RangeMin);
        ShowValue();
    }

    /// <summary>Angles are added to what the motion does; the mouth is taken over.</summary>
    public void DoUpdate()
    {
        if (Input.IsPressed(Key.R)) Reset();
        if (m_Model == null) return;
        if (m_PartsType >= PartsType.MouthForm) m_Model.Controller.SetParameter(s_parameters[(int)m_PartsType], Value);
        else m_Model.Controller.AddParameter(s_parameters[(int)m_PartsType], Value);
    }

    protected override void OnStart()
    {
        Bar.Changed += _ => ShowValue();
        Reset();
    }

    void ShowValue() => m_ValueLabe.Text = $"{m_PartsType} {Value:0.##}";
}
