/*
 * Receives text messages, one per call; the implementer decides where they go.
 */
namespace Zendria.Core.Simulation;

public interface Logger
{
    void log(string message);
}
