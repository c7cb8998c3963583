/*
 * Holds one log message as a value, compared by its contents.
 */
namespace Zendria.Engine;

public readonly record struct LogEntry(LogKind Kind, string Text, string StackTrace);
