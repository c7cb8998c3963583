/*
 * Fills the chat with messages by queueing client events, the way they would arrive from the
 * server, instead of writing to the panel.
 */
using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Core.Records.People;

namespace Zendria.Gallery.Screens.People;

internal sealed class ChatPage() : SocialPage("Chat", "chat")
{
    /// <summary>
    /// Lengths differ widely, and one line has markup in both name and text, which shows how the
    /// panel treats it.
    /// </summary>
    private static readonly (string Speaker, string Text)[] s_lines =
    [
        ("Mila", "Anybody up for a friendly?"), ("Igor_the_Wall", "Three wins in a row today!"), ("Bartholomew Featherstonehaugh III", "My striker hit the post again. That makes five times this week, and I'm starting to take it personally."),
        ("robin", "Try a bigger goal."), ("<b>Rocket</b> & Sons", "<color=red>HA!</color>"), ("Yuki", "Who needs a goalkeeper? I have two, and both are bored."), ("Zofia", "Good night, everybody."),
    ];

    protected override void Play(GalleryScript script) => script.Do("all talk", static () =>
    {
        // There are seven lines, so 14 messages say each one twice; message 7 is the first line
        // again.
        for (var i = 0; i < 14; i++)
        {
            var (speaker, text) = s_lines[i % s_lines.Length];
            StaticData.EnqeueueMasterClientEvent(new(MasterClient.ClientEventType.ChatMessage, speaker, data: new VorizaChatMessage { Message = text }));
        }
    });
}
