using Zendria.Core.Customization;

namespace Zendria.Core.Model;

/// <summary>
/// An entity with a chosen look. Without a customization manager the look stays in the raw form that was read and
/// is written back unchanged in the same form.
/// </summary>
public abstract partial class CustomizableGameEntity(CustomizationManager.SchemeType schemeType) : GameEntity
{
    public CustomizationInstance? Customization { get; private set; }

    public JArray? CustomizationJSONData { get; private set; }

    /// <summary>The whole customization block, its length prefix included.</summary>
    public ByteBuffer? CustomizationBinaryData { get; private set; }

    // Asked for anew each time: the manager may come later than the entity, or be replaced after log-in.
    private CustomizationScheme? Scheme => CustomizationManager.Instance?.GetScheme(schemeType);

    public void CreateDefaultCustomizations() => Customization = NewCustomization("default");

    public void CreateRandomCustomizations()
    {
        Customization = NewCustomization("random");
        Customization.randomize();
    }

    /// <param name="available">Switchable type to item tag to owned count.</param>
    public void CreateConstrainedRandomCustomizations(IDictionary<string, OrderedDictionary<string, int>> available)
    {
        Customization = NewCustomization("random");
        Customization.constrainedRandomize(available);
    }

    /// <summary>Builds the look from the raw forms; true when there is one afterwards.</summary>
    public bool ParseCustomizations()
    {
        if (Customization != null)
            return true;
        var manager = CustomizationManager.Instance;
        if (CustomizationJSONData == null && CustomizationBinaryData == null)
            throw new CustomizationManagerException("Nothing to parse (both JSON and binary data are null)");
        if (manager == null)
            throw new CustomizationManagerException(
                "Can't parse customizations without CustomizationManager.Instance existing, create one first.");
        Customization = Scheme is { } scheme ? FromRawData(manager, scheme) : null;
        return Customization != null;
    }

    private CustomizationInstance? FromRawData(CustomizationManager manager, CustomizationScheme scheme) =>
        CustomizationJSONData != null ? CustomizationInstance.FromJSON(CustomizationJSONData, manager, scheme)
        : CustomizationBinaryData != null ? CustomizationInstance.FromBinary(CustomizationBinaryData.Rewind(), manager, scheme)
        : null;

    private CustomizationInstance NewCustomization(string kind)
    {
        var manager = CustomizationManager.Instance ?? throw new CustomizationManagerException(
            $"Can't create {kind} customizations without CustomizationManager.Instance existing, create one first.");
        var scheme = Scheme ?? throw new CustomizationManagerException($"Couldn't find customization scheme for type '{schemeType}'");
        return new CustomizationInstance(manager, scheme, true);
    }
}
