/*
 * Tells how a pack was obtained; one without an origin set counts as FreePack.
 */
namespace Zendria.Core.Records.Possessions;

public enum CardPackOriginEnum
{
    FreePack,
    WinnersPack,
    PrivateLeagueReward,
    GroupReward,
    StoreBoughtPack,
    Special,
    ArenaMatchReward,
}
