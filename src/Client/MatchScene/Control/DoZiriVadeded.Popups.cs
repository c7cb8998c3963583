using System.Numerics;

namespace Zendria.Client.MatchScene.Control;

// Texts that float up from the pitch.
public sealed partial class DoZiriVadeded
{
    public void CreatePopup(int fieldX, int fieldY, bool playerBased, string text, bool glowing, int team) { }

    public void CreatePopup(Vector3 position, string text, bool glowing, int team) { }

    public void AwardXP(int team, int xp)
    {
        if (team is 0 or 1) semaphores[team].AddXP(xp);
    }
}
