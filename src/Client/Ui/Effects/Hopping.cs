namespace Zendria.Client.Ui.Effects;

/// <summary>Somebody who can't wait: he breathes, and now and then, or when he is pressed, he jumps for joy. His pivot is between his feet.</summary>
internal sealed class Hopping : Component, IPointerPress
{
    private const float Period = 3.4f, JumpTime = 0.5f, Height = 34;

    // Not all at once.
    private float _time = Util.Rnd.NextSingle() * Period;

    private float _ground;

    /// <summary>Jumps only when he is pressed.</summary>
    public bool IsPatient { get; set; }

    public void OnPointerDown(PointerEvent press)
    {
        _time = 0;
        UIManager.PlayHover();
    }

    public void OnPointerUp(PointerEvent release) { }

    protected override void OnCreated()
    {
        _ground = Object.Rect.AnchoredPosition.Y;
        if (IsPatient) _time = Period;
    }

    protected override void OnFrame()
    {
        _time += App.Clock.Delta;
        if (!IsPatient) _time %= Period;
        // Two jumps, one after the other.
        var jump = _time < 2 * JumpTime ? _time % JumpTime / JumpTime : 0;
        var air = 4 * jump * (1 - jump);
        var stretch = _time < 2 * JumpTime ? 0.07f * MathF.Cos(jump * MathF.Tau) : 0.012f * MathF.Sin(_time * 3);
        Transform.LocalScale = new Vector3(1 + stretch, 1 - stretch, 1);
        Object.Rect.AnchoredPosition = Object.Rect.AnchoredPosition with { Y = _ground + air * Height };
    }
}
