using System.Text;

namespace Zendria.Core.Foundation.Bytes;

public sealed partial class ByteBuffer
{
    private readonly StringTracker? _strings;

    /// <summary>
    /// A compressed form that holds each repeated text once: a table of texts and of the places where their ids
    /// stand, then the data with those ids. Both are raw deflate streams, which end by themselves. Texts that were
    /// written once stay where they are. A buffer without tracking answers itself.
    /// </summary>
    public ByteBuffer GetStringCompactedBuffer()
    {
        if (_strings == null)
            return this;
        var body = new ByteBuffer();
        var places = new List<int>();
        var copied = 0;
        foreach (var (position, field) in _strings.RepeatedUses)
        {
            body.PutBytes(_buffer, copied, position - copied);
            places.Add(body._position);
            body.PutShort(field.Id);
            copied = position + PrefixLength + Encoding.UTF8.GetByteCount(field.Text);
        }
        Data[copied..].CopyTo(body.Reserve(_length - copied, "a byte array"));
        return Owning([.. Deflate(StringTable([.. _strings.Repeated], places).Data), .. Deflate(body.Data)]);
    }

    private static ByteBuffer StringTable(List<StringField> texts, List<int> places)
    {
        if (places.Count > 0 && (places[^1] > ushort.MaxValue || places.Count > ushort.MaxValue))
            throw new InvalidOperationException("The data is too long to be compacted by its texts.");
        var table = new ByteBuffer();
        table.PutShort(texts.Count);
        foreach (var field in texts)
        {
            table.PutShort(field.Id);
            table.PutString(field.Text);
        }
        table.PutShort(places.Count);
        foreach (var place in places)
            table.PutShort(place);
        return table;
    }
}
