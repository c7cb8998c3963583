/*
 * Puts typed access on top of a store that handles only texts. A subclass supplies the four
 * abstract operations; the setters here turn values into culture-independent text, and the getters
 * parse it back. A key without a parsable text yields the caller's fallback, with no error.
 */
using System.Globalization;

namespace Zendria.Client.Services;

/// <summary>A named store of texts with typed views.</summary>
public abstract class IKeyValueStore(string storeName = "")
{
    public string storeName { get; } = storeName;

    public abstract bool HasValue(string key);

    public abstract string GetValue(string key, string fallback);

    public abstract void SetValue(string key, string value);

    public abstract bool Save();

    public void SetInt(string key, int value) => SetValue(key, InvariantText.Of(value));

    public void SetLong(string key, long value) => SetValue(key, InvariantText.Of(value));

    /// <summary>
    /// Not InvariantText.Of, whose G7 can drop digits: the plain conversion reads back as the same
    /// float.
    /// </summary>
    public void SetFloat(string key, float value) => SetValue(key, value.ToString(CultureInfo.InvariantCulture));

    public void SetDouble(string key, double value) => SetValue(key, value.ToString(CultureInfo.InvariantCulture));

    public void SetBool(string key, bool value) => SetValue(key, InvariantText.Of(value));

    public int GetInt(string key, int fallback) => Parse(key, fallback);

    public long GetLong(string key, long fallback) => Parse(key, fallback);

    public float GetFloat(string key, float fallback) => Parse(key, fallback);

    public double GetDouble(string key, double fallback) => Parse(key, fallback);

    /// <summary>
    /// Takes numbers and yes or no as well: "2" is true, "0" is false.
    /// </summary>
    public bool GetBool(string key, bool fallback) => InvariantText.ParseBool(GetValue(key, "")) ?? fallback;

    /// <summary>
    /// The text must fit the type asked for: "12.5" read as an int gives the fallback, not 12.
    /// </summary>
    private T Parse<T>(string key, T fallback) where T : IParsable<T> =>
        T.TryParse(GetValue(key, ""), CultureInfo.InvariantCulture, out var value) ? value : fallback;
}
