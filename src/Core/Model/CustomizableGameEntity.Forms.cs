/*
 * Reads and writes the customization as JSON or binary. Reading keeps the raw form and parses it
 * at once if a manager and a scheme exist. Writing prefers the parsed instance, then the raw data
 * of the same format; getting from one format to the other takes a parse.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Model;

public abstract partial class CustomizableGameEntity
{
    private const string JsonKey = "customizationData";

    protected bool ReadCustomizationFromJSON(JObject json)
    {
        // Without the key, the present customization stays untouched.
        if (!json.HasKey(JsonKey))
            return false;
        TakeRawData(json.ArrayValue(JsonKey), null);
        return true;
    }

    /// <summary>Call it last in the owner's block: the cursor stays inside the customization, the block's closing moves on.</summary>
    protected bool ReadCustomizationFromBinary(ByteBuffer bb)
    {
        // The flag that WriteCustomizationToBinary puts first; when it is false no block follows,
        // and the present customization stays.
        if (bb.ReadBool())
            TakeRawData(null, bb.ReadSubBlock(includePrefix: true));
        return true;
    }

    protected void WriteCustomizationToJSON(JObject json)
    {
        // Binary data alone can't be written as JSON, so it must be parsed first; without a
        // manager the write below throws.
        if (Customization == null && CustomizationJSONData == null)
            ParseIfPossible();
        json[JsonKey] = Customization?.serializeToJSON() ?? CustomizationJSONData ?? throw new CustomizationManagerException(
            "Trying to write customizations as JSON, but no JSON data is available, and no CustomizationManager.Instance to convert it. Create one or the other.");
    }

    protected void WriteCustomizationToBinary(ByteBuffer bb)
    {
        if (Customization == null && CustomizationBinaryData == null)
            ParseIfPossible();
        bb.PutBool(Customization != null || CustomizationBinaryData != null);
        if (Customization != null)
            Customization.serializeToBytes(bb);
        else if (CustomizationBinaryData != null)
            bb.PutSubBlock(CustomizationBinaryData, prefixIncluded: true);
        else
            throw new CustomizationManagerException(
                "Trying to write customizations as binary, but no binary data is available, and no CustomizationManager.Instance to convert it. Create one or the other.");
    }

    // What was read replaces all earlier forms, so that none of them can be written by mistake.
    private void TakeRawData(JArray? json, ByteBuffer? binary)
    {
        (CustomizationJSONData, CustomizationBinaryData, Customization) = (json, binary, null);
        // Without a manager or scheme only the raw form is kept, and ParseCustomizations can build
        // the instance later.
        if (CustomizationManager.Instance is { } manager && Scheme is { } scheme)
            Customization = FromRawData(manager, scheme);
    }

    /// <summary>
    /// The check is needed because ParseCustomizations throws without a manager; with one, it still
    /// throws when neither raw form is there.
    /// </summary>
    private void ParseIfPossible()
    {
        if (CustomizationManager.Instance != null)
            ParseCustomizations();
    }
}
