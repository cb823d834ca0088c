namespace Velda.StageEditor;

/// <summary>The view of the blocks: dragging pans it and the wheel zooms, faster with Alt and not while a dialog is open.</summary>
public class RaceStageEditorCamera : SceneComponent
{
    const float AltFactor = 5f, SizePerNotch = 0.95f, SmallestSize = 1f, LargestSize = 1000f;

    [SceneField] Camera mCamera = null!;

    public void LookAt(Vector3 block) => Transform.Position = block;

    protected override void OnUpdate()
    {
        if (DialogBehaviour.ExistsActiveDialog) return;
        var factor = Input.IsDown(Key.LeftAlt) || Input.IsDown(Key.RightAlt) ? AltFactor : 1f;
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            // The wheel makes touches too, those of a pinch.
            if (Input.Touches[i] is { Id: Input.MouseId } mouse)
                Transform.Position -= new Vector3(mouse.Delta * factor * 2f * mCamera.Size / Screen.Height, 0f);
        }
        mCamera.Size = Math.Clamp(mCamera.Size * MathF.Pow(SizePerNotch, factor * Input.Wheel.Y), SmallestSize, LargestSize);
    }
}
