/*
 * Tells what a chat message carries; an unset value reads as Text.
 */
namespace Zendria.Core.Records;

public enum ChatMessageType
{
    Text,
    Sticker,
    LeagueInvite,
}
