/*
 * Runs the awakening as a chain of panels: a card tapped in the list hides the list and opens the
 * recipe, and the recipe's OnAwake sends the card to the store. On success the new card's data is
 * downloaded before the production begins; on failure an error leads back to the recipe of the
 * same card. An ordinary run then returns through SetUI to a list built anew, while a lesson ends
 * with a movie and the top menu.
 */
namespace Velda;

/// <summary>Turns a card into its awakened form: the card is chosen, its recipe confirmed, and the production shows the change.</summary>
public class SpiritAwakeUI : SpiritMenuScreen
{
    const string MOVIE_NAME = "Velda_SpiritAwake.usm";

    [SceneField] SpiritAwakeSelect mSelect = null!;
    [SceneField] SpiritAwakeRecipe mRecipe = null!;

    static bool IsLesson => SUB_TUTORIAL_ID.EVO_CARD.IsDoing();

    public override void SetUI() => Show(mSelect, mSelect.ResetUI, Leave, IsLesson ? mSelect.BeginSubTutorial : null);

    protected override void OnWake()
    {
        mSelect.OnSelect = card => mSelect.Hide(() => OnSelectCard(card));
        mRecipe.OnAwake = card => mRecipe.Hide(() => OnBeginAwake(card));
    }

    /// <summary>
    /// Back passes null in place of ResetUI, so the cards aren't gathered again.
    /// </summary>
    void OnSelectCard(CardDataWithMst card) =>
        Show(mRecipe, ended => mRecipe.SetUI(card, IsLesson, ended), () => Show(mSelect, null, Leave),
            IsLesson ? mRecipe.BeginSubTutorial : null);

    void OnBeginAwake(CardDataWithMst card)
    {
        // The store changes the card in place.
        var (before, isLesson) = (new CardDataWithMst(card), IsLesson);
        // Back stays off until the request fails or the download ends, so the player can't leave
        // halfway.
        BackButton.Enable = false;
        // Produce reads UpdateDataList after the answer; entries left from before would pass for
        // episodes opened by this awakening.
        MngEpisodeData.ClearUpdateData();
        MngCardData.SendEvoCard(card, result =>
        {
            if (result == RESULT_CODE.SUCCESS)
            {
                Produce(before, MngCardData.FindAtCardUniqueId(before.CardUniqueId)!, isLesson);
                return;
            }
            BackButton.Enable = true;
            ShowError(SystemTextKey.SpiritAwake_Error_Text, () => OnSelectCard(card));
        });
    }

    void Produce(CardDataWithMst before, CardDataWithMst after, bool isLesson)
    {
        EpisodeDataWithMst[] opened =
            [.. MngEpisodeData.UpdateDataList.Where(group =>
                group.EpisodeType == EPISODE_TYPE.SPECIAL && group.CategoryId == after.MainCharaId)];
        DataDownLoadUIRoot.DownLoadCards([after.CardId], () =>
        {
            BackButton.Enable = true;
            SpiritAwake.Begin(new(before, after, opened, isLesson), () => SetSurroundingsActive(false), isLesson ? EndLesson : OnCompAwake);
        });
    }

    void OnCompAwake()
    {
        SetSurroundingsActive(true);
        SetUI();
    }

    void EndLesson() => MovieUIRoot.Play(MovieUIRoot.FileNameWithPath(MOVIE_NAME), () =>
    {
        SetSurroundingsActive(true);
        FadeManager.FadeInForce(() => OnReleased(SpiritMenuType.TOP));
    });
}
