namespace Velda.StageEditor;

/// <summary>The view of the blocks: dragging pans it and the wheel zooms, faster with Alt and not while a dialog is open.</summary>
public class RaceStageEditorCamera : SceneComponent
{
    const float AltFactor = 5f, SizePerNotch = 0.95f, SmallestSize = 1f, LargestSize = 1000f;

    [SceneField] Camera mCamera = null!;

    public void LookAt(Vector3 block) => Transform.Position = block;

    protected override void OnUpdate()
    {
        if (!DialogBehaviour.ExistsActiveDialog) MouseControl();
    }

    void MouseControl()
    {
        var factor = Input.IsDown(Key.LeftAlt) || Input.IsDown(Key.RightAlt) ? AltFactor : 1f;
        var way = Input.MiddleDrag;
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            // The wheel makes touches too, those of a pinch.
            if (Input.Touches[i] is { Id: Input.MouseId } mouse) way += mouse.Delta;
        }
        if (way != Vector2.Zero) Transform.Position -= new Vector3(way * factor * 2f * mCamera.Size / Screen.Height, 0f);
        if (Input.Wheel.Y == 0f) return;
        mCamera.Size = Math.Clamp(mCamera.Size * MathF.Pow(SizePerNotch, factor * Input.Wheel.Y), SmallestSize, LargestSize);
        Label.RepaintAll();
    }
}
