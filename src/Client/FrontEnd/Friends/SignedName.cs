/*
 * Places a name label and, for a computer manager, a sign right behind it. OnFrame compares text,
 * flag and row width with the last layout and calls Lay only after a change, so callers just set
 * the values.
 */
using Zendria.Client.FrontEnd.Common;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>A name in a row, and right behind it whether the computer plays for that manager.</summary>
internal sealed class SignedName : Component
{
    private const float Top = 16, Height = 44, Gap = 12;

    private ComputerSign? _sign;
    /// <summary>
    /// Margins aren't compared: a change to them alone takes effect only with the next change of
    /// these three.
    /// </summary>
    private (string Name, bool IsComputer, float Width) _laid;

    public Label Label { get; set; } = null!;

    public bool IsComputer { get; set; }

    /// <summary>What stays free at the sides of the row.</summary>
    public (float Left, float Right) Margins { get; set; }

    protected override void OnFrame()
    {
        var now = (Label.Text, IsComputer, Object.Rect.Rect.Width);
        if (now == _laid) return;
        _laid = now;
        Lay(now.Width - Margins.Left - Margins.Right);
    }

    private void Lay(float room)
    {
        _sign?.Object.SetActive(IsComputer);
        var name = room;
        if (IsComputer)
        {
            _sign ??= new(Object, LocMan.Get("FRIENDS_COMPUTER"));
            var wanted = MathF.Ceiling(Label.PreferredWidth) + 2;
            var sign = _sign.FitInto(room - Gap - wanted);
            // With a room of 400, a wanted width of 380 and a sign of 60, the name gets min(380,
            // 400 - 12 - 60) = 328. A wanted width of 200 stays 200, and the sign follows at once.
            name = Math.Min(wanted, room - Gap - sign);
            _sign.Object.At(Anchor.TopLeft, Margins.Left + name + Gap, -Top - (Height - ComputerSign.Height) / 2, sign, ComputerSign.Height);
        }
        Label.Row(Top, Height, Margins.Left, Margins.Right + room - name);
    }
}
