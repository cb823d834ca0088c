/*
 * Holds the recipes sent by the server, each joined with its master row, and flags as new those
 * whose id is not among the saved read ids. RegisterNotify connects the two notifications: the
 * full list replaces what is held, an update is merged into it. Both then recompute the flags, as
 * does ProcessReadRecipe after it has saved an id.
 */
namespace Common;

/// <summary>The recipes that the player knows.</summary>
public static class MngRecipeData
{
    static readonly JoinedList<uint, RecipeData, RecipeDataWithMst> m_List = new(static data => data.recipe_id, static data => new(data));
    static readonly MarkList<uint> s_read = new(static options => options.m_ReadEquipRecipeIdList);
    static bool m_HasAlreadyGetList;

    public static IReadOnlyList<RecipeDataWithMst> List => m_List;

    public static void Init()
    {
        // Lowering the flag makes the next SendGetRecipeList ask the server again. The read ids in
        // s_read are not touched here.
        m_HasAlreadyGetList = false;
        m_List.Clear();
    }

    public static void RegisterNotify() => Protocol.ClientProtocol
        .Recv_recipe_list_notify_completed(static notify => ResetList(notify.recipe_data))
        .Recv_recipe_update_notify_completed(static notify => UpdateList(notify.recipe_data));

    /// <summary>Asks the server only while the whole list hasn't come yet.</summary>
    public static void SendGetRecipeList(Action? onCompleted)
    {
        // The list notification raises the flag, not the answer handled below, so a request whose
        // list never came is simply sent again next time.
        if (m_HasAlreadyGetList) onCompleted.Call();
        else Protocol.ClientProtocol.Recv_get_recipe_list_r_completed_once(answer => answer.ShowThen(onCompleted)).send_get_recipe_list();
    }

    public static void ProcessReadRecipe(uint recipeId)
    {
        s_read.Add([recipeId]);
        UpdateRecipeRead();
    }

    static void ResetList(RecipeData[] datas)
    {
        m_List.Reset(datas);
        m_HasAlreadyGetList = true;
        UpdateRecipeRead();
    }

    static void UpdateList(RecipeData[] datas)
    {
        m_List.Merge(datas);
        UpdateRecipeRead();
    }

    static void UpdateRecipeRead()
    {
        var read = s_read.ToSet();
        // Recomputes all flags from scratch, so it must run after each change to m_List or s_read.
        // With 3 read and recipes 3 and 5 held, only 5 is new.
        foreach (var recipe in m_List) recipe.IsNew = !read.Contains(recipe.RecipeId);
    }
}
