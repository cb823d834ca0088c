/*
 * Lists the campaigns for serial codes and puts the reward of a valid code into the present box,
 * once per player and code.
 */
namespace Velda.Server;

// Codes that players find outside of the game.
partial class GameRequests
{
    protected override void GetSerialCodeList(RecvGetSerialCodeList request, AnswerWriter answer)
    {
        answer.SerialCodeListNotify(SerialCodeRules.Campaigns);
        answer.GetSerialCodeListR();
    }

    protected override void InputSerialCode(RecvInputSerialCode request, AnswerWriter answer)
    {
        Require(SerialCodeRules.Campaigns.Contains(request.serial_id), RESULT_CODE.ERROR_NOT_SERIAL_CODE_CAMPAIGN);
        var reward = SerialCodeRules.Find(request.serial_code);
        Require(reward != null, RESULT_CODE.ERROR_MISMATCH_SERIAL_CODE);
        // Adding is also the test, as Add returns false for a code already kept. Upper case makes
        // abc1 and ABC1 the same code.
        Require(Player.SerialCodes.Add(request.serial_code.ToUpperInvariant()), RESULT_CODE.ERROR_ALREADY_USE);
        Holdings.AddPresent((REWARD_TYPE)reward!.reward_type, reward.detail_id, reward.amount, "シリアルコードの贈り物です。");
        answer.InputSerialCodeR();
    }
}
