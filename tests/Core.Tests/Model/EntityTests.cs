/*
 * Checks how a Stadium or Sticker goes to and from bytes and JSON, and how a stadium's
 * customization data behaves with and without a registered CustomizationManager. That manager is
 * static state shared by the whole process, so the constructor clears it before each test and
 * Dispose puts the earlier one back. A test that needs a manager calls RegisterEmptySchemes at the
 * point where it wants the behaviour to change.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Tests.Model;

public sealed class EntityTests : IDisposable
{
    // A stadium "Arena" whose customization block holds no slots.
    private static readonly byte[] s_stadiumBytes = Convert.FromHexString("0E0005004172656E610104000000");

    /// <summary>
    /// A field initializer runs before the constructor body, so this catches the manager before the
    /// constructor clears it.
    /// </summary>
    private readonly CustomizationManager? _previous = CustomizationManager.Instance;

    public EntityTests() => CustomizationManager.Register(null);

    public void Dispose() => CustomizationManager.Register(_previous);

    private static void RegisterEmptySchemes()
    {
        var scheme = CustomizationScheme.FromJSON([]);
        CustomizationManager.Register(new CustomizationManager(scheme, scheme, scheme, [], [], false));
    }

    [Fact]
    public void A_look_read_without_a_manager_is_written_back_unchanged()
    {
        var stadium = new Stadium(new ByteBuffer(s_stadiumBytes));
        Assert.Equal(s_stadiumBytes, stadium.SerializeToBinary(new ByteBuffer()).GetShrunken());
        // With no manager the bytes can only be repeated as they came, not translated into the
        // other form.
        Assert.StartsWith("Trying to write customizations as JSON", Assert.Throws<CustomizationManagerException>(stadium.SerializeToJSON).Message);

        var json = JObject.Parse("""{"name":"Arena","customizationData":[{"slot":"grass"}]}""");
        Assert.True(JToken.DeepEquals(json, new Stadium(json).SerializeToJSON()));

        RegisterEmptySchemes();
        // The same object that failed above now succeeds, so the bytes it kept are interpreted
        // only once a manager is there.
        Assert.Equal("""{"name":"Arena","customizationData":[]}""", stadium.SerializeToJSON().ToString(Newtonsoft.Json.Formatting.None));
    }

    [Fact]
    public void An_entity_without_any_look_can_not_be_written()
    {
        var stadium = new Stadium();
        var buffer = new ByteBuffer();
        Assert.StartsWith("Trying to write customizations as binary",
            Assert.Throws<CustomizationManagerException>(() => stadium.SerializeToBinary(buffer)).Message);
        // The failed write still leaves a closed block behind: its own length, 4, as a 16-bit
        // little-endian number, then a name length of 0.
        Assert.Equal("04000000", Convert.ToHexString(buffer.GetShrunken()));
        Assert.StartsWith("Can't create default", Assert.Throws<CustomizationManagerException>(stadium.CreateDefaultCustomizations).Message);

        RegisterEmptySchemes();
        Assert.Equal("Nothing to parse (both JSON and binary data are null)",
            Assert.Throws<CustomizationManagerException>(stadium.SerializeToJSON).Message);
        Assert.Equal(s_stadiumBytes, new Stadium("Arena").SerializeToBinary(new ByteBuffer()).GetShrunken());
    }

    [Fact]
    public void A_newly_read_look_replaces_the_earlier_forms()
    {
        RegisterEmptySchemes();
        var stadium = new Stadium("Arena");
        CustomizationManager.Register(null);
        // The stadium already holds an empty look from its construction. Had that one survived the
        // read, the array written below would have no entry instead of one.
        stadium.DeserializeFromJSON(JObject.Parse("""{"name":"Arena","customizationData":[{"slot":"grass"}]}"""));
        Assert.Single((JArray)stadium.SerializeToJSON()["customizationData"]!);
    }

    [Fact]
    public void A_sticker_has_the_shared_byte_form()
    {
        var sticker = new Sticker("Torch", "torch", 0, 16, 70, true, 4, 4);
        var bytes = sticker.SerializeToBinary(new ByteBuffer());
        // The first two bytes are the length of the whole block, low byte first: 0x17 = 23,
        // themselves included. Each text follows its own 16-bit length, here 5, and 16 and 70
        // appear as 10 and 46.
        Assert.Equal("17000500546F7263680500746F7263680000104601" + "0404", Convert.ToHexString(bytes.GetShrunken()));
        Assert.True(JToken.DeepEquals(sticker.SerializeToJSON(), new Sticker(bytes.Rewind()).SerializeToJSON()));
        Assert.True(JToken.DeepEquals(sticker.SerializeToJSON(), new Sticker(sticker.SerializeToJSON()).SerializeToJSON()));
    }
}
