/*
 * Passes text between the app and a clipboard; MemoryClipboard keeps it in memory.
 */
namespace Zendria.Engine.Platform;

public interface IClipboard
{
    string Text { get; set; }
}
