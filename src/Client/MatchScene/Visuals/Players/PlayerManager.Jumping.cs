namespace Zendria.Client.MatchScene.Visuals.Players;

// From above, arms that fly up are hardly seen; somebody who jumps is.
public sealed partial class PlayerManager
{
    private const float JumpSeconds = 0.35f, HopHeight = 0.3f, JoyHeight = 0.55f;
    private const int Hops = 2, JoyfulJumps = 5;

    private int _jumps;
    private float _jumpHeight, _jumped;

    /// <summary>Shows who has kept the ball.</summary>
    public void ShowPossession()
    {
        (_jumps, _jumpHeight, _jumped) = (Hops, HopHeight, 0);
        PulseAuraOutward();
    }

    /// <summary>His side has scored.</summary>
    /// <param name="delay">Seconds until he begins: nobody jumps in step.</param>
    public void JumpForJoy(float delay) => (_jumps, _jumpHeight, _jumped) = (JoyfulJumps, JoyHeight, -delay);

    private void Jump()
    {
        if (_jumps == 0) return;
        _jumped += App.Clock.Delta;
        if (_jumped >= _jumps * JumpSeconds) Land();
        else modelContainer.Transform.LocalPosition = new Vector3(0, _jumpHeight * MathF.Abs(MathF.Sin(Math.Max(_jumped, 0) / JumpSeconds * MathF.PI)), 0);
    }

    private void Land()
    {
        _jumps = 0;
        modelContainer.Transform.LocalPosition = Vector3.Zero;
    }
}
