namespace Velda;

/// <summary>Tells its listeners when the game's data is ready.</summary>
public class LoaderObject : SceneComponent
{
    public event Action? onCompleted;

    protected override void OnStart() => Global.InitializeStream.Subscribe(_ => onCompleted.Call()).AddTo(this);
}
