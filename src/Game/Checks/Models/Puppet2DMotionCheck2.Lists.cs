/*
 * Fills the lists for the selected model and answers their taps. Select calls SetScroll after
 * setting m_Model and m_CurrentPuppet2dId, and the rows look up ModelController at the tap instead
 * of holding on to the controller they were filled from. OpenAlone keeps at most one of its three
 * lists open.
 */
using static Velda.Puppet2DUtils;

namespace Velda;

// The lists of what the current model can do. After it is gone, their rows do nothing.
public partial class Puppet2DMotionCheck2
{
    [SceneField] Puppet2DCheckList m_MotionScroll = null!, m_ExpressionScroll = null!, m_PartsScroll = null!;
    [SceneField] Puppet2DCheckList m_CharaPartsScroll = null!, m_BreathScroll = null!;

    /// <summary>Set again with every motion.</summary>
    string m_MotionExpression = Puppet2DConst.Expression_Base;

    void OpenAlone(Puppet2DCheckList chosen)
    {
        // The chosen list opens only if it was hidden, so a second tap on its button closes it.
        foreach (var list in new[] { m_MotionScroll, m_ExpressionScroll, m_PartsScroll })
            list.SetActive(list == chosen && !list.Node.ActiveSelf);
    }

    void SetScroll(Puppet2DController controller)
    {
        // A name chosen for the former model may not exist in this one.
        m_MotionExpression = Puppet2DConst.Expression_Base;
        m_MotionScroll.Fill([.. controller.GetMotionList().Keys], static name => name, name =>
        {
            ModelController?.StartMotion(name, 0, INTERRUPT_MOTION_PRIORITY);
            ModelController?.SetExpression(m_MotionExpression);
        });
        m_ExpressionScroll.Fill([.. controller.GetExpressionList().Keys], static name => name, name =>
            ModelController?.SetExpression(m_MotionExpression = name));
        // A part turns fully visible unless it is so already: 0.4 goes to 1, and 1 goes to 0.
        m_PartsScroll.Fill(controller.GetPartsDataList(), static part => part,
            part => ModelController?.SetPartsOpacity(part, ModelController.GetPartsOpacity(part) == 1f ? 0f : 1f));
        m_BreathScroll.Fill(controller.GetBreathCurve()?.BreathCurveList ?? [], static breath => $"{breath.m_BreathType}",
            breath => ModelController?.SetBreathingType(breath.m_BreathType));

        var settings = Puppet2dCharacterPartsSettingsMstTable.Instance.Where(row => row.Puppet2dId == m_CurrentPuppet2dId).ToList();
        m_CharaPartsScroll.SetActive(settings.Count > 0);
        m_CharaPartsScroll.Fill(settings, static row => row.Detail, row =>
        {
            if (ModelController is { } current) SetPuppet2DParts(current, m_CurrentPuppet2dId, row.PartsId);
        });
    }
}
