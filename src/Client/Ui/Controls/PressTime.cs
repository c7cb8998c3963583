using Zendria.Engine.Time;

namespace Zendria.Client.Ui.Controls;

/// <summary>When something was pressed, or appeared where one presses.</summary>
internal readonly record struct PressTime(float Time, int Step)
{
    public static PressTime Now(GameClock clock) => new(clock.RealTime, clock.FrameCount);

    /// <summary>So many seconds haven't passed yet. A picture that takes long would use them up before anybody has seen what is new.</summary>
    public bool IsYounger(GameClock clock, float seconds) =>
        clock.RealTime - Time < seconds || (clock.FrameCount - Step) * GameApp.StepSeconds < PressShield.UsualLength;
}
