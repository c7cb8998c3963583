/*
 * Names where a card pack came from; an unset value reads as FreePack.
 */
namespace Zendria.Core.Records;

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
