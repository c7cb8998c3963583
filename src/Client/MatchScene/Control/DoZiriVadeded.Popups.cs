using System.Numerics;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Engine.Graphics;

namespace Zendria.Client.MatchScene.Control;

// Texts that float up from the pitch, and the experience that comes with them.
public sealed partial class DoZiriVadeded
{
    private const float HeadHeight = 1.5f;

    private static readonly Color s_ownEvent = Color.Hex(0x62FF4D), s_otherEvent = Color.Hex(0xFF5040), s_neutralEvent = Color.Hex(0xFFE23C);

    /// <param name="fieldX">The cell's column.</param>
    /// <param name="fieldY">The cell's row.</param>
    /// <param name="playerBased">Begins above a player's head.</param>
    /// <param name="text">What happened. Only the side that did it sees more than the first line.</param>
    /// <param name="glowing">It earned experience.</param>
    /// <param name="team">Who did it: 0 home, 1 away, negative for nobody.</param>
    public void CreatePopup(int fieldX, int fieldY, bool playerBased, string text, bool glowing, int team) =>
        CreatePopup(FieldToWorldCoords(fieldX, fieldY) + (playerBased ? Vector3.UnitY * HeadHeight : Vector3.Zero), text, glowing, team);

    public void CreatePopup(Vector3 position, string text, bool glowing, int team)
    {
        var popup = popupTemplate.Instantiate<PopupController>(popupContainer);
        var (isNeutral, isOwn) = (team < 0 || !ActivePlayerMode, team == MyTeamID);
        popup.startingPos = position;
        popup.glowing = glowing && (isNeutral || isOwn);
        popup.SetTextColor(isNeutral ? s_neutralEvent : isOwn ? s_ownEvent : s_otherEvent);
        popup.SetText(isNeutral || isOwn ? text : text.Split('\n')[0]);
    }

    public void AwardXP(int team, int xp) => (team == 0 ? HomeSemaphore : AwaySemaphore)?.AddXP(xp);
}
