namespace Zendria.Core.Foundation.Texts;

/// <param name="Path">Path without extension, for example "DataFiles/default-rules": the key of look-ups.</param>
/// <param name="Name">File name without folder and extension.</param>
public sealed record TextAsset(string Path, string Name, string Text);
