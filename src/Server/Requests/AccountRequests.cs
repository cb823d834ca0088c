/*
 * Answers requests in which the client names itself by a device key (udkey) and, once it has one,
 * a game key (gdkey). CreateSaveData and Login prove the device key with CheckDevice and then
 * Enter an account; only from there on does Player stand for that player. The link, code and
 * deletion requests enter nobody and work on the database's account records alone. Each handler
 * makes its checks before its first change, since a refusal is thrown out of the middle of it.
 */
using System.Globalization;
using System.Security.Cryptography;

namespace Velda.Server;

// Making a player, logging in, and moving players between devices.
partial class GameRequests
{
    /// <summary>
    /// I, O, 0 and 1 are missing, which leaves 24 letters and 8 digits: with CodeLength 8 there are
    /// 32^8, about 1.1 trillion, codes.
    /// </summary>
    const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    const int CodeLength = 8;

    protected override void CheckUserName(RecvCheckUserName request, AnswerWriter answer) =>
        answer.CheckUserNameR(CheckName(request.user_name, owner: 0));

    /// <summary>
    /// The database is asked only about a name whose form has passed. The result is returned, not
    /// thrown, as CheckUserName sends it as its answer while CreateSaveData hands it to Accept.
    /// </summary>
    RESULT_CODE CheckName(string name, ulong owner)
    {
        var result = NameRules.CheckUserName(name);
        return result == RESULT_CODE.SUCCESS && database.IsNameTaken(name, owner) ? RESULT_CODE.ERROR_ALREADY_USER : result;
    }

    protected override void CheckUserNickname(RecvCheckUserNickname request, AnswerWriter answer) =>
        answer.CheckUserNicknameR(NameRules.CheckNickname(request.user_nickname));

    protected override void CreateSaveData(RecvCreateSaveData request, AnswerWriter answer)
    {
        CheckDevice(request.udkey, request.signature, request.sign_nonce, request.sign_timestamp);
        Accept(CheckName(request.user_name, owner: 0));
        Accept(NameRules.CheckNickname(request.user_nickname));
        // Counted before the new account is there, so a device that passes ends up with
        // MostGameKeys at the most.
        Require(database.AccountsOf(request.udkey).Count < LocalIdService.MostGameKeys, RESULT_CODE.ERROR_API_TOO_MANY_GDKEYS);

        var id = database.NextPlayerId();
        // A spare key of this device is used up before a new one is made. It leaves the spare keys
        // at once, or the next player made here could get the same key.
        var gameKey = database.FindSpareKey(request.udkey) ?? LocalIdService.NewKey();
        database.DeleteSpareKey(gameKey);
        var account = new Account(id, request.udkey, gameKey, RandomNumberGenerator.GetString(CodeLetters, CodeLength), State: "");
        Enter(account, Starter.Create(Tables, id, request.user_name, request.user_nickname, Now));
        Player.Session = session.Id;
        database.Choose(request.udkey, account.GameKey);

        answer.GetUserNotify(UserOf(account));
        answer.PlayerInfoNotify(Player.Profile);
        answer.UserCodeNotify(account.Code);
        answer.CreateSaveDataR();
    }

    protected override void Login(RecvLogin request, AnswerWriter answer)
    {
        var keys = request.auth_q3id;
        CheckDevice(keys.udkey, keys.signature, keys.sign_nonce, keys.sign_timestamp);
        var account = AccountOf(keys.udkey, keys.gdkey);
        Enter(account);
        (Player.Session, Player.Profile.active_time) = (session.Id, Now);
        MissJudgment();
        EpisodeRules.CompletePrivate(Tables, Player);

        // The client has no tables yet to read characters by; who is well again comes with the load.
        m_recovered = [];

        answer.PlayerInfoNotify(Player.Profile);
        answer.UserCodeNotify(account.Code);
        answer.GetLocalSaveDataNotify(Player.Saves);
        answer.LoginR();
    }

    static UserData UserOf(Account account) => new(account.DeviceKey, account.GameKey, account.Id, (byte)USER_STATUS.NORMAL);

    /// <summary>How long the id service's word for a device holds.</summary>
    static readonly TimeSpan SignatureLife = TimeSpan.FromDays(1);

    void CheckDevice(string key, string signature, string nonce, ulong time)
    {
        Require(key != "", RESULT_CODE.ERROR_API_UNKNOWN_UDKEY);
        // The time is part of what was signed, as decimal digits that must match exactly, hence
        // the invariant culture.
        Require(seal.Fits(signature, key, nonce, time.ToString(CultureInfo.InvariantCulture)), RESULT_CODE.ERROR_API_MISMATCH_SIGN);
        // A day is 86400 seconds: a word signed at 1000000 still holds at 1086400 and is refused
        // from 1086401 on.
        Require(time + SignatureLife.TotalSeconds >= Now, RESULT_CODE.ERROR_API_DISABLED_SIGN);
    }

    Account AccountOf(string deviceKey, string gameKey)
    {
        // A game key that nobody has is refused as UNKNOWN_GDKEY, one that exists but isn't this
        // device's as UNKNOWN_UDKEY.
        var account = database.FindAccount(gameKey) ?? throw Refuse(RESULT_CODE.ERROR_API_UNKNOWN_GDKEY);
        Require(database.AccountsOf(deviceKey).Exists(own => own.GameKey == gameKey), RESULT_CODE.ERROR_API_UNKNOWN_UDKEY);
        return account;
    }

    protected override void CheckLinkAccount(RecvCheckLinkAccount request, AnswerWriter answer)
    {
        var accounts = database.LinkedAccountsOf(request.udkey);
        // Both lists are drawn from the same accounts in the same order, so entries at the same
        // place belong together.
        answer.UserPlayerListNotify([.. accounts.Select(UserOf)], [.. accounts.Select(account => account.Profile)]);
        answer.CheckLinkAccountR();
    }

    /// <summary>From now on this device plays the chosen one of its person's players.</summary>
    protected override void LinkAccount(RecvLinkAccount request, AnswerWriter answer)
    {
        var account = database.LinkedAccountsOf(request.udkey).Find(account => account.GameKey == request.gdkey)
            ?? throw Refuse(RESULT_CODE.ERROR_API_UNKNOWN_GDKEY);
        database.Choose(request.udkey, account.GameKey);
        // UserOf would tell the device key the account was recorded with; the copy carries the
        // asking device's key and leaves the record as it is.
        answer.GetUserNotify(UserOf(account with { DeviceKey = request.udkey }));
        answer.PlayerInfoNotify(account.Profile);
        answer.LinkAccountR();
    }

    protected override void CheckUserCode(RecvCheckUserCode request, AnswerWriter answer)
    {
        var account = AccountOf(request.udkey, request.gdkey);
        Require(account.Code == request.user_code, RESULT_CODE.ERROR_MISMATCH_USER_CODE);
        answer.GetUserNotify(UserOf(account));
        answer.PlayerInfoNotify(account.Profile);
        answer.CheckUserCodeR();
    }

    protected override void DeleteSaveData(RecvDeleteSaveData request, AnswerWriter answer)
    {
        var account = AccountOf(request.udkey, request.gdkey);
        Require(account.Code == request.user_code, RESULT_CODE.ERROR_MISMATCH_USER_CODE);
        database.DeleteAccount(account.Id);
        answer.DeleteSaveDataR();
    }
}
