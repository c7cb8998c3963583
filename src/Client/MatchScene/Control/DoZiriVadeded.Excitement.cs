using Zendria.Core.Model;

namespace Zendria.Client.MatchScene.Control;

// How excited the crowd is, by where the ball is and who has it.
public sealed partial class DoZiriVadeded
{
    public void UpdateAudienceExcitement(int ballX, int ballY, PlayerInstance? owner, PlayerInstance? lastOwner) { }

    public void applyAudienceExcitement(int prevExc) { }
}
