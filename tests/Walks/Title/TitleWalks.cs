namespace Velda.Walks;

/// <summary>A refused load leaves the player a way back to the title, from where the game starts as ever.</summary>
sealed class TitleRefusedLoad : Walk
{
    protected override void Arrive() { }

    protected override void Play()
    {
        Until("Waiting/Tap");
        Look("title");
        RefuseNext(FUNCTIONS.LOAD, RESULT_CODE.ERROR_SESSION);
        UntilSays("もう一度試しますか", 300, GoOn);
        Look("refused");
        TapText("タイトルへ");
        Until("Waiting/Tap");
        EnterHome();
    }
}

/// <summary>Orbs that were paid for and are refused again at the next start: the player hears of it, and still gets home.</summary>
sealed class TitleRefusedPurchase : Walk
{
    protected override void Arrive()
    {
        if (Visit == 0) base.Arrive();
        else Until("Waiting/Tap");
    }

    protected override void Play()
    {
        RefuseNext(FUNCTIONS.SHOP_BUY_BILLING);
        if (Visit == 0)
        {
            Tap("Orbs");
            TapText("20歳以上");
            Tap("Rows/Buy");
            TapText("購入する");
            TapText("はい");
            Until(() => ErrorDialogManager.IsShowing);
            Restart();
        }
        TapAt(0, 0);
        UntilSays("お問い合わせください");
        Look("told");
        TapText("確認");
        EnterHome();
    }
}

/// <summary>Files that can't be read are kept, the player is told, and the game still starts.</summary>
sealed class TitleDamagedFiles : Walk
{
    static readonly string[] s_files = ["save.key", "seal.key", "protocol.key", "purchases.json", "players.db", "players.db-wal"];

    public override bool HasEmptyDevice => true;

    protected override void Arrive() { }

    protected override void Play()
    {
        var saves = SaveData.FileOf("UserData.data");
        if (Visit == 0)
        {
            Remember("saves", Convert.ToBase64String(File.ReadAllBytes(saves)));
            foreach (var file in s_files) SafeFile.Write(Path.Combine(DataFolder.Path, file), "no longer what it was"u8);
            Restart();
        }
        UntilSays("壊れたファイル");
        Look("told");
        // The links are lost with the players.
        Assert.False(Says(LocalTextKey.DamagedFiles_Linked.ToText()));
        Assert.Equal(Recall("saves"), Convert.ToBase64String(File.ReadAllBytes(saves + ".damaged")));
        Assert.All(s_files[..5], file => Assert.True(File.Exists(Path.Combine(DataFolder.Path, file + ".damaged")), file));
        CloseDialog();
        Until("TermsDialog");
    }
}

/// <summary>A player whom the server can't read is not left loading.</summary>
sealed class TitleDamagedPlayer : Walk
{
    protected override void Arrive() { }

    protected override void Play()
    {
        Until("Waiting/Tap");
        DamageStored();
        TapAt(0, 0);
        UntilSays(Dialog.GetMessage(RESULT_CODE.ERROR_PLAYER_NOT_FOUND, false));
        Look("told");
        CloseDialog();
        Until("Waiting/Tap");
    }
}

/// <summary>Left alone, the title shows its film, which the player can turn and skip.</summary>
sealed class TitleIdleFilm : Walk
{
    protected override void Arrive() { }

    protected override void Play()
    {
        Until(() => MovieUIRoot.IsMovie, 60);
        Wait(6);
        Tap("Behind/Touch");
        Look("upright");
        Tap("Buttons/Turn");
        Wait(1);
        Tap("Behind/Touch");
        Look("on its side");
        Assert.NotEqual(0f, Find<MoviePlayer>().Transform.LocalEulerAngles.Z);
        Tap("Buttons/Skip");
        Until("Waiting/Tap");
    }
}

/// <summary>A download ends, however late the screen comes that covers it.</summary>
sealed class TitleLateDownload : Walk
{
    protected override void Arrive() { }

    protected override void Play()
    {
        if (Visit == 0)
        {
            EnterHome();
            // As after an update: the tables are there, and something else is old.
            var sound = MngSoundData.GetSoundInfo().Last(static file => file.IsExists);
            File.WriteAllText(sound.storagePath, "of the last version");
            Restart();
        }
        Until("Waiting/Tap");
        // Scenes appear in the order in which they were asked for: all others wait for this one.
        var first = Scenes.LoadAsync("Nowhere", isAdditive: true);
        first.MayActivate = false;
        TapAt(0, 0);
        Until(() => LevelLoader.IsLoadingAdditive(SceneName.DataDownLoad));
        Wait(2);
        first.MayActivate = true;
        EnterHome();
    }
}

/// <summary>Whoever deletes his account begins anew, and hears the game as the new options say.</summary>
sealed class TitleDeletion : Walk
{
    protected override void Arrive()
    {
        SaveDataManager.Instance.OptionSaveData.m_VolumeBGM = 0;
        Until("Menu/Delete");
    }

    protected override void Play()
    {
        Assert.Equal(0, MwSoundManager.GetVolume(MwSoundManager.SOUND_TYPE.BGM));
        Tap("Menu/Delete");
        Tap("DeleteDialog/Frame/Window/Code");
        Type(SaveDataManager.Instance.UserSaveData.m_UserCode);
        Press(Key.Enter);
        Tap("DeleteDialog/Frame/Window/Yes");
        Look("question");
        Tap("Confirm/Frame/Window/Yes");
        UntilSays(LocalTextKey.Title_PlayerSaveDataDeleted.ToText());
        CloseDialog();
        Until("Waiting/Tap");
        Look("anew");
        Assert.False(Shows("Menu/Delete"));
        Assert.Equal(SaveDataManager.Instance.OptionSaveData.m_VolumeBGM, MwSoundManager.GetVolume(MwSoundManager.SOUND_TYPE.BGM));
    }
}
