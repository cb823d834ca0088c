/*
 * Fills two picture widgets, background and character, and reports through a callback when each is
 * ready. An empty id hides its widget, clears its texture and calls back at once; otherwise the
 * callback waits for the textures. The rarity decides whether a card is drawn whole or cut out by
 * a second mask texture, through a material held here until the next card or the end of the
 * component.
 */
namespace Velda;

/// <summary>The picture behind the buttons of the home screen: a background and the card of the character who greets.</summary>
public class HomeBackUIRoot : CachableSceneComponent
{
    const float TEXTURE_W = 768f;
    const float TEXTURE_H = 1024f;
    const string MaskedShader = "Unlit/Transparent Masked";

    [SceneField] PictureWidget m_CharacterTexture = null!;
    [SceneField] PictureWidget m_BgTexture = null!;
    [SceneField] SceneNode m_Puppet2dPosition = null!;

    /// <summary>Cuts a figure out along the mask of its card.</summary>
    Material? m_CharacterCardMaterial;

    protected override void OnDestroyed() => DestroyCharacterMaterial();

    /// <summary>
    /// Switches both widgets together, whatever an empty id had hidden before. The home screen
    /// hides them while its pictures load and shows them after both callbacks.
    /// </summary>
    public void SetActive(bool isActive)
    {
        m_CharacterTexture.SetActive(isActive);
        m_BgTexture.SetActive(isActive);
    }

    /// <param name="backgroundId">None hides the background.</param>
    public void SetBg(string? backgroundId, Action onSuccess)
    {
        m_BgTexture.SetActive(!string.IsNullOrEmpty(backgroundId));
        if (string.IsNullOrEmpty(backgroundId))
        {
            m_BgTexture.SetTextureAndSnap(null);
            onSuccess();
            return;
        }
        TextureLoader.LoadCardBackgroundTexture(backgroundId, texture =>
        {
            Show(m_BgTexture, texture);
            onSuccess();
        }).AddTo(this);
    }

    /// <param name="cardImageId">None hides the character.</param>
    public void SetCharacter(string? cardImageId, RARITY rarity, Action onSuccess)
    {
        m_CharacterTexture.SetActive(!string.IsNullOrEmpty(cardImageId));
        if (string.IsNullOrEmpty(cardImageId))
        {
            m_CharacterTexture.SetTextureAndSnap(null);
            onSuccess();
            return;
        }
        // RARE2 still gives under the finger and gets the mask below; RARE3 is not below RARE3, so
        // it stays still and is shown whole.
        if (m_CharacterTexture.GetComponent<CharacterUI>() is { } character) character.mCanScaleAnimation = rarity < RARITY.RARE3;
        SetCharacterCard(rarity > RARITY.RARE2, cardImageId, onSuccess);
    }

    /// <summary>A living model in place of the card's picture.</summary>
    public void SetCharacterModel(string modelName, Action? onSuccess, Action? onTap)
    {
        m_CharacterTexture.SetActive(false);
        Puppet2DCreater.Load(modelName, m_Puppet2dPosition, model => model.mOnCompleted += () =>
        {
            // The caller hears of success before taps are wired, so onTap can't come while
            // onSuccess runs.
            onSuccess.Call();
            model.Node.AddComponent<Puppet2DInputManager>();
            model.Controller.mOnCollide += (_, _, _) => onTap.Call();
        });
    }

    /// <param name="isRare">Rare cards are whole paintings, of the others only the figure shows.</param>
    public void SetCharacterCard(bool isRare, string cardImageId, Action onCompleted)
    {
        // The last card's mask must go first: a rare card sets no material of its own and would
        // otherwise be drawn through it.
        DestroyCharacterMaterial();
        Texture? picture = null, mask = null;
        var loads = new MultiTask();
        loads.Add(ended => TextureLoader.LoadCardTexture(cardImageId, texture =>
        {
            picture = texture;
            ended();
        }).AddTo(this));
        if (!isRare)
        {
            loads.Add(ended => TextureLoader.LoadCardAlphaTexture(cardImageId, texture =>
            {
                mask = texture;
                ended();
            }).AddTo(this));
        }
        // Runs once the added loads have called ended, so picture and mask may arrive in either
        // order. A null mask leaves the widget without a cut-out material.
        loads.Play(() =>
        {
            if (mask != null) m_CharacterTexture.Material = m_CharacterCardMaterial = CutOut(picture, mask);
            Show(m_CharacterTexture, picture);
            onCompleted();
        });
    }

    public void DestroyCharacterMaterial()
    {
        // Without a material set here, the widget keeps the one it has.
        if (m_CharacterCardMaterial == null) return;
        m_CharacterTexture.Material = m_CharacterCardMaterial = null;
    }

    static Material CutOut(Texture? picture, Texture mask)
    {
        var material = new Material(MaskedShader);
        material.SetTexture("_MainTex", picture);
        material.SetTexture("_Mask", mask);
        return material;
    }

    static void Show(PictureWidget widget, Texture? texture)
    {
        widget.SetTextureAndSnap(texture);
        widget.SetUVRect(TEXTURE_W, TEXTURE_H);
    }
}
