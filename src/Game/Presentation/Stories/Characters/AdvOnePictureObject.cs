namespace Velda;

/// <summary>A character as a flat picture, with a face that can be exchanged. A pixel of its pictures is a unit of the interface.</summary>
public class AdvOnePictureObject : SceneComponent
{
    public const string BaseExpression = "base";

    readonly Dictionary<string, (Texture Texture, Vector3 Position)> m_ExpressionTexture = [];

    [SceneField] PictureWidget mBaseTexture = null!;

    /// <summary>Lies below the body's node, and so fades with it.</summary>
    [SceneField] PictureWidget mExpressionTextureUI = null!;

    /// <summary>Loads the body and all faces, and puts on the everyday one.</summary>
    public void Load(TextureCharacterMst row, Action onLoaded)
    {
        var place = row.ExpressionPosition is [var x, var y] ? new Vector3(x, y, 0f) : default;
        var loads = new MultiTask { Step(row.FileName, SetBaseTexture) };
        foreach (var (name, file) in row.ExpressionNames.Zip(row.ExpressionFileNames))
            loads.Add(Step(file, texture => SetExpressionTexture(name, texture, place)));
        loads.Play(() =>
        {
            SetExpression(BaseExpression);
            onLoaded();
        });

        Action<Action> Step(string file, Action<Texture> use) => ended => TextureLoader.LoadAdvCharaTexture(file, texture =>
        {
            if (texture != null) use(texture);
            ended();
        }).AddTo(this);
    }

    public void SetColor(Color color) => mBaseTexture.Color = color;

    /// <summary>The face fades faster: together with the body's own face under it, it would stand out.</summary>
    public void SetAlpha(float alpha) => mBaseTexture.Alpha = mExpressionTextureUI.Alpha = alpha;

    public void SetBaseTexture(Texture texture) => Show(mBaseTexture, texture);

    public void SetExpressionTexture(string name, Texture texture, Vector3 pos) => m_ExpressionTexture[name] = (texture, pos);

    /// <summary>A face that the character doesn't have changes nothing.</summary>
    public void SetExpression(string name)
    {
        if (!m_ExpressionTexture.TryGetValue(name, out var face)) return;
        mExpressionTextureUI.Transform.LocalPosition = face.Position;
        Show(mExpressionTextureUI, face.Texture);
    }

    static void Show(PictureWidget widget, Texture texture)
    {
        widget.Texture = texture;
        widget.SetSize(texture.Width, texture.Height);
        widget.Enabled = true;
    }
}
