namespace Velda;

/// <summary>Brings children into the middle like its base, and can go round: past the last one comes the first.</summary>
public class UICenterOnChildCustom : CenterOnChild
{
    [SceneField] public bool IsLoop { get; set; }

    public void CenterOn(SceneNode? target, bool isSmooth) => CenterOn(target == null ? null : target.Transform, isSmooth);

    protected override int Turn(int index, int count) => IsLoop ? (index + count) % count : index;
}
