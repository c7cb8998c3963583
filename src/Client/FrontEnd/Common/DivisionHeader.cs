/*
 * Builds a strip at the top of a screen and fills it from the user's session. The constructor
 * leaves the icon and the text empty, so Show has to run before there is anything to read, and
 * again after the session's group or division has changed, because nothing here watches for that.
 */
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>Tells above a match what it counts for: the user's division, or nothing between two rounds.</summary>
internal sealed class DivisionHeader
{
    private const float IconSize = 108;

    private static readonly PanelStyle s_normal = Theme.Panels.Glass with { Radius = 40 };
    private static readonly PanelStyle s_warning = Theme.Panels.Badge with { Shadow = 8 };

    private readonly Panel _ground;
    private readonly Label _text;
    private readonly Image _icon;
    private readonly SceneObject _glow;

    public DivisionHeader(SceneObject screen)
    {
        _ground = screen.AddPanel("Division", s_normal).At(Anchor.Top, 18, -24, 400, 66);
        var header = _ground.Object;
        header.AddComponent<Pokable>();
        _glow = header.AddLight("Glow", Theme.Colors.Sun).Centered(Anchor.Left, -97, 0, 210, 210).Object;
        _icon = header.AddImage("Icon", null).At(Anchor.Left, -46, 0, IconSize, IconSize);
        _text = header.AddLabel("Text", "", Theme.Texts.Caption with { Size = 31, MostLines = 1, Smallest = 18 });
    }

    public void Show(IUserSession session)
    {
        // The intro counts without an open group, since introMode is tested first.
        var counts = StaticData.introMode || session.MyGroup is { CurrentlyOpen: true };
        _ground.Style = counts ? s_normal : s_warning;
        _icon.Object.SetActive(counts);
        _glow.SetActive(counts);
        // The icon reaches from -46 to 62, so the text starts at 66 beside it, and at 20 once it
        // is hidden.
        _text.Fill(counts ? 66 : 20, 4, 20, 6);
        if (!counts)
        {
            _text.Text = LocMan.Get("MATCHMAKING_OFF_SEASON");
            return;
        }
        // In the intro, or while the user has no division, NoobDivision stands in.
        var division = (StaticData.introMode ? null : session.MyDivision) ?? session.Metagame.NoobDivision;
        _icon.Sprite = DataWrangler.GetSprite("DataFiles/division-icons/" + division.DivisionIcon);
        _text.Text = LocMan.Format("MATCHMAKING_HEADER_DIVISION", LocUtil.GetDivisionName(division.DivisionName));
    }
}
