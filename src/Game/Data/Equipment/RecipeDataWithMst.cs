/*
 * Pairs a recipe record from the server with the master row found by its recipe_id, so that
 * callers read both through one object. Set replaces the two together and leaves IsNew alone,
 * which MngRecipeData works out separately.
 */
using System.Diagnostics.CodeAnalysis;

namespace Common;

/// <summary>A recipe that the player knows.</summary>
public sealed class RecipeDataWithMst : IJoinedRecord<RecipeData>
{
    RecipeMst mMst;

    public RecipeDataWithMst(RecipeData data) => Set(data);

    public RecipeData Data { get; private set; }

    /// <summary>The player hasn't looked at it yet.</summary>
    public bool IsNew { get; set; }

    /// <summary>
    /// The right side is evaluated before either assignment, so if Require throws on a later call,
    /// the old row and record stay paired.
    /// </summary>
    [MemberNotNull(nameof(Data), nameof(mMst))]
    public void Set(RecipeData data) => (mMst, Data) = (RecipeMstTable.Require(data.recipe_id), data);

    public uint RecipeId => Data.recipe_id;
    public string RecipeName => mMst.RecipeName;
    public string RecipeDetail => mMst.RecipeDetail;
    public uint Price => mMst.NeedPrice;
    public RARITY Rarity => mMst.Rarity;
    public uint EquipId => mMst.EquipId;
    public EquipMst? Equip => mMst.EquipMst;
}
