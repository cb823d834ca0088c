namespace Velda;

/// <summary>Moves the items of the staff roll upwards, and frees those that have left the screen.</summary>
public class StaffRollScrollManager : SceneComponent
{
    readonly List<Transform> mScrollDatas = [];

    [SceneField] StaffRollSettings mSettings = null!;

    public void Regist(Transform item) => mScrollDatas.Add(item);

    /// <summary>Everything stays where it is.</summary>
    public void Stop() => mScrollDatas.Clear();

    protected override void OnUpdate()
    {
        var step = Vector3.UnitY * mSettings.MoveSpeed * Clock.Delta;
        for (var i = mScrollDatas.Count - 1; i >= 0; i--)
        {
            var item = mScrollDatas[i];
            item.LocalPosition += step;
            if (item.LocalPosition.Y < mSettings.TargetPos.Y) continue;
            item.Node.SetActive(false);
            mScrollDatas.RemoveAt(i);
        }
    }
}
