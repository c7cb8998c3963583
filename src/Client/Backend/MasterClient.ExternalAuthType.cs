/*
 * Tells outside sign-in services apart by fixed numbers; an unset value reads as Unknown.
 */
namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    public enum ExternalAuthType
    {
        Unknown = 0,
        Facebook = 1,
        GooglePlayGames = 2,
        AppleGameCenter = 3,
    }
}
