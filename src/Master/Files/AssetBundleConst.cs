/*
 * Holds the folder names, file names and extensions of asset bundles, and builds the paths and
 * addresses made from them. Paths start from the data folder or the shipped folder, and the
 * manifest's read path is derived from its write path so that both name the same file. Variant
 * names are exchanged through a small table, and the two cipher texts are passed on from where
 * they are loaded.
 */
using Velda.Engine;

namespace Velda;

/// <summary>Names and rules that the build of the bundles and the client share.</summary>
public static class AssetBundleConst
{
    /// <summary>
    /// The compiler copies constants into the assemblies that use them, so a changed value takes
    /// effect only after those are built again too.
    /// </summary>
    public const string mAssetBundleOutputPath = "../../../../resource/data";
    public const string mLocalPackAssetBundlePath = "AssetBundles";
    public const string mBuildToAssetBundleFolder = "AssetsForAssetBundle";
    public const string mUseInternalAssetBundleSymbol = "USE_INTERNAL_ASSETBUNDLE";
    public const string mMyShadersAssetBundleName = "shaders.pack3d";
    public const string mMyShadersFolderName = "Shaders";
    public const string mWgtShaderAssetBundleName = "wgt/shaders.pack3d";
    public const string mWgtShaderPath = "Wgt/Resources/Shaders";
    public const string mArmatShaderAssetBundleName = "armat/shaders.pack3d";
    public const string mArmatShaderPath = "armat-kiln/Shaders";
    public const string mIndividuallyFolderName = "Individually";
    public const string mAssetBundleFileSizeFileName = "AssetBundleFileSize.txt";
    public const string mAssetBundleFileSavePath = "AbCache/";
    public const string ASSETBUNDLE_EXTENSION = ".pack3d";
    public const string ASSETBUNDLE_ENCRYPT_EXTENSION = ".bytes";
    public const string mPlatformFolderAndroid = "Android";
    public const string mPlatformFolderIos = "iOS";
    public const string mVariantFolderEtc = "etc";
    public const string mVariantFolderPvrtc = "pvrtc";
    public const string mCurrentVariant = mVariantFolderEtc;
    public const string mAssetBundleManifestFileName = "AssetBundleManifest";
    public const string mSaveManifestFileName = "AssetBundleManifest.pack3d";

    /// <summary>For each variant the one to replace, and its replacement.</summary>
    public static readonly IReadOnlyDictionary<string, (string From, string To)> VariantChangeList =
        new Dictionary<string, (string, string)>
        {
            // The key is the variant wanted, so the entry for etc turns pvrtc names into etc ones.
            [mVariantFolderEtc] = (mVariantFolderPvrtc, mVariantFolderEtc),
            [mVariantFolderPvrtc] = (mVariantFolderEtc, mVariantFolderPvrtc),
        };

    /// <summary>The texts that tables and scripts are enciphered with, out of the installation's settings.</summary>
    public static string Encrypt_KEY => CipherTexts.Current.Key;
    /// <summary>
    /// Like the key, read anew at each access; it throws until the cipher texts have been read.
    /// </summary>
    public static string Encrypt_IV => CipherTexts.Current.Iv;

    /// <summary>
    /// Every platform other than iOS gets the Android folder.
    /// </summary>
    public static string GetPlatformFolderForAssetBundles(OS_TYPE platform) =>
        platform == OS_TYPE.IOS ? mPlatformFolderIos : mPlatformFolderAndroid;

    /// <summary>Where bundles lie that ship with the program. A desktop reads the same ones as most phones.</summary>
    public static string GetAssetBundleLocalPath() => $"{DataFolder.Shipped}/{mLocalPackAssetBundlePath}/{mPlatformFolderAndroid}";

    /// <summary>
    /// Ends in a slash because callers append file names directly.
    /// </summary>
    public static string GetSaveDataFolderPath() => DataFolder.Path + "/";
    public static string GetManifestWritePath() => GetSaveDataFolderPath() + mSaveManifestFileName;
    /// <summary>
    /// The same file as the write path, in the form of a URL.
    /// </summary>
    public static string GetManifestReadPath() => "file://" + GetManifestWritePath();
    /// <summary>
    /// No slash is put in between, so the base address must end with one.
    /// </summary>
    public static string GetDownloadURL(string baseUrl) => baseUrl + mPlatformFolderAndroid;

    /// <summary>
    /// With etc wanted, "hero.pvrtc" becomes "hero.etc", and a name already in etc stays as it is.
    /// The dot keeps the same letters inside a word from being replaced. An unknown variant leaves
    /// the name unchanged.
    /// </summary>
    public static string AssetBundleNameChangeVariant(string assetbundleName, string variant) =>
        VariantChangeList.TryGetValue(variant, out var change)
            ? assetbundleName.Replace("." + change.From, "." + change.To)
            : assetbundleName;
}
