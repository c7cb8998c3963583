namespace Zendria.Core.Customization;

public sealed partial class CustomizationInstance
{
    /// <summary>Skips records of slots that the scheme doesn't have; a malformed array raises an error.</summary>
    public static CustomizationInstance FromJSON(JArray array, CustomizationManager mgr, CustomizationScheme scheme)
    {
        var instance = new CustomizationInstance(mgr, scheme);
        foreach (var json in array.Objects())
            if (SlotData.FromJSON(json, mgr, scheme) is { } record)
                instance.Add(record);
        return instance;
    }

    /// <summary>Reads the block at the buffer's cursor and leaves the cursor behind it, also after an error.</summary>
    public static CustomizationInstance FromBinary(ByteBuffer buffer, CustomizationManager mgr, CustomizationScheme scheme)
    {
        var instance = new CustomizationInstance(mgr, scheme);
        using var block = buffer.StartBlockReader();
        for (var left = buffer.ReadShort(); left > 0; left--)
            instance.Add(SlotData.FromBinary(buffer, mgr, scheme));
        return instance;
    }

    /// <summary>A team's look as user and match records carry it. None for an empty text, and for a damaged one, which mustn't cost more than the look.</summary>
    public static CustomizationInstance? TeamFromCompactText(string? text, CustomizationManager mgr)
    {
        try
        {
            return ByteBuffer.DecompressBase64(text, ByteBuffer.MaxBlockLength) is { } buffer && mgr.TeamCustomizationScheme is { } scheme
                ? FromBinary(buffer, mgr, scheme)
                : null;
        }
        catch (Exception damage)
        {
            Log.Warning($"A team's look can't be read: {damage.Message}");
            return null;
        }
    }

    public JArray serializeToJSON() => new JArray(_slots.Select(record => record.serializeToJSON()));

    /// <summary>Base64 of the deflated binary form.</summary>
    public string ToCompactText() => serializeToBytes(new ByteBuffer()).GetCompressedBase64();

    public ByteBuffer serializeToBytes(ByteBuffer buffer)
    {
        using var block = buffer.StartBlockWriter();
        buffer.PutShort(_slots.Count);
        foreach (var record in _slots)
            record.serializeToBytes(buffer);
        return buffer;
    }
}
