/*
 * Shows BootPanel while its network calls hang, then lets them fail. Prepare installs a DeadLine
 * as the transport, and the script breaks it and waits for the dialog.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd.Entry;

namespace Zendria.Gallery.Screens;

/// <summary>Waits for a network that never answers, until the line breaks.</summary>
internal sealed class BootPage : ScreenPage<BootPanel>
{
    private readonly DeadLine _line = new();

    protected override void Prepare(BootPanel screen) => NetWrapper.Transport = _line;

    protected override void Play(GalleryScript script)
    {
        script.Do("the line breaks", _line.Break);
        script.Until("the user is told", static () => UIManager.DialogMgr.DialogActive);
    }

    private sealed class DeadLine : IHttpTransport
    {
        /// <summary>
        /// One task serves all calls, so a single Break fails those that wait and any sent later.
        /// </summary>
        private readonly TaskCompletionSource<HttpReply> _answer = new();

        public Task<HttpReply> Send(HttpCall call, CancellationToken aborted) => _answer.Task;

        /// <summary>
        /// TrySetException does nothing if the line is broken already, where SetException would
        /// throw.
        /// </summary>
        public void Break() => _answer.TrySetException(new IOException("The line is dead."));
    }
}
