/*
 * Tells what a chat message carries; a message with no type set counts as Text.
 */
namespace Zendria.Core.Records.People;

public enum ChatMessageType
{
    Text,
    Sticker,
    LeagueInvite,
}
