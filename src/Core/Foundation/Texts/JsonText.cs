using Newtonsoft.Json;

namespace Zendria.Core.Foundation.Texts;

/// <summary>Parses JSON texts. Texts that look like dates stay texts.</summary>
public static class JsonText
{
    public static JObject ParseObject(string text) => Load(text, JObject.Load);

    public static JArray ParseArray(string text) => Load(text, JArray.Load);

    public static JToken Parse(string text) => Load(text, JToken.Load);

    private static T Load<T>(string text, Func<JsonReader, T> load)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        var result = load(reader);
        while (reader.Read())
        {
            // Anything but a comment behind the value makes the reader fail.
        }
        return result;
    }
}
