namespace Zendria.Core.Foundation.Bytes;

/// <summary>One distinct text that a string-tracking buffer holds.</summary>
internal sealed class StringField(string text, int id)
{
    public string Text { get; } = text;
    public int Id { get; } = id;
    public int Count { get; set; }
}
