namespace Zendria.Core.Customization;

public sealed partial class CustomizationGroup
{
    /// <summary>One alternative that the entity can switch between, such as the goalkeeper's kit.</summary>
    public sealed record SetItem(string Tag, string Name, int ID)
    {
        public static SetItem? FromJSON(JObject json, int id) =>
            JsonRecord.OrNone(() => new SetItem(json.StrValue("tag"), json.StrOrEmpty("name"), id));

        public JObject serializeToJSON() => new() { ["tag"] = Tag, ["name"] = Name };
    }
}
