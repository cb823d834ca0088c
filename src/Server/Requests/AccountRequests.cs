using System.Security.Cryptography;

namespace Velda.Server;

// Making a player, logging in, and moving players between devices.
partial class GameRequests
{
    const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    protected override void CheckUserName(RecvCheckUserName request, AnswerWriter answer) =>
        answer.CheckUserNameR(NameRules.CheckUserName(request.user_name));

    protected override void CheckUserNickname(RecvCheckUserNickname request, AnswerWriter answer) =>
        answer.CheckUserNicknameR(NameRules.CheckNickname(request.user_nickname));

    protected override void CreateSaveData(RecvCreateSaveData request, AnswerWriter answer)
    {
        Require(request.udkey != "", RESULT_CODE.ERROR_API_UNKNOWN_UDKEY);
        var fault = NameRules.CheckUserName(request.user_name);
        if (fault == RESULT_CODE.SUCCESS) fault = NameRules.CheckNickname(request.user_nickname);
        Require(fault == RESULT_CODE.SUCCESS, fault);

        var id = database.NextPlayerId();
        var account = new Account(
            id, request.udkey, RandomNumberGenerator.GetHexString(32, lowercase: true), RandomNumberGenerator.GetString(CodeLetters, 10), State: "");
        Enter(account, Starter.Create(Tables, id, request.user_name, request.user_nickname, Now));

        answer.GetUserNotify(UserOf(account));
        answer.PlayerInfoNotify(Player.Profile);
        answer.UserCodeNotify(account.Code);
        answer.CreateSaveDataR();
    }

    protected override void Login(RecvLogin request, AnswerWriter answer)
    {
        var account = database.FindAccount(request.auth_q3id.gdkey) ?? throw Refuse(RESULT_CODE.ERROR_API_UNKNOWN_GDKEY);
        Require(account.DeviceKey == request.auth_q3id.udkey, RESULT_CODE.ERROR_API_UNKNOWN_UDKEY);
        Enter(account);
        Player.Profile.active_time = Now;

        answer.PlayerInfoNotify(Player.Profile);
        answer.UserCodeNotify(account.Code);
        answer.GetLocalSaveDataNotify(Player.Saves);
        answer.LoginR();
    }

    static UserData UserOf(Account account) => new(account.DeviceKey, account.GameKey, account.Id, (byte)USER_STATUS.NORMAL);
}
