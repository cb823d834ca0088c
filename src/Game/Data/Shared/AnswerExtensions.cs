namespace Common;

/// <summary>What the stores do with the answers to their requests.</summary>
static class AnswerExtensions
{
    public static bool IsSuccess(this IResultMessage answer) => answer.ResultCode == RESULT_CODE.SUCCESS;

    /// <summary>Tells the player of a failure, and goes on in either case. For callers that don't look at the result themselves.</summary>
    public static void ShowThen(this IResultMessage answer, Action? next) => Dialog.ResultCodeDialog(answer.ResultCode, next, next);

    public static bool HasGoneToPresentBox(this GotoPresentBox? rewards) => rewards is { is_goto_present_box_flag: not 0 };
}
