using System.Numerics;

namespace Velda.Walks;

/// <summary>The map of a player who has seen it all, while he drags and zooms it.</summary>
sealed class MapBench : ScreenBench
{
    protected override Who Player => Who.Veteran;

    protected override void Play()
    {
        Tap("Home/Race");
        Until(() => CanTap("Buttons/Rank"), 60, () =>
        {
            if (DialogBehaviour.ActiveStack is [.., { IsOpening: true }]) CloseDialog();
        });
        var middle = new Vector2(Screen.Width, Screen.Height) / 2f;

        Input.BeginTouch(middle + new Vector2(0, 100));
        Judge("dragging", frame => Input.MoveTouch(middle + 200f * new Vector2(MathF.Sin(frame * 0.1f), MathF.Cos(frame * 0.07f))));
        Input.EndTouch(middle);
        Wait(2);

        Input.MoveMouse(middle);
        Judge("zooming", frame => Input.TurnWheel(new(0, frame / 15 % 2 == 0 ? -0.3f : 0.3f)));
    }

    /// <summary>The first seconds don't count: letters are painted for each size at which they show.</summary>
    void Judge(string name, Action<int> move)
    {
        var frame = 0;
        Func<bool> step = () =>
        {
            move(frame++);
            return false;
        };
        Measure(5 * Second, step);
        var cost = Measure(5 * Second, step);
        ReportFrame($"map: a frame of {name}", cost, 4);
        Report($"map: bytes allocated in five seconds of {name}", cost.Allocated, 0);
    }
}
