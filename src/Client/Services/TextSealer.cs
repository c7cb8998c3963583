using System.Security.Cryptography;
using System.Text;
using Zendria.Engine.Storage;

namespace Zendria.Client.Services;

/// <summary>Makes secrets unreadable where they are stored. The key lies in two files that only this user can read, should one be damaged.</summary>
public sealed class TextSealer(string folder)
{
    private const int KeyLength = 32;
    private const int NonceLength = 12;
    private const int TagLength = 16;

    private readonly string[] _files = [Path.Combine(folder, "seal.key"), Path.Combine(folder, "seal.key.copy")];

    /// <summary>The first one seals. Where there are others, nobody knows yet which of the files is damaged.</summary>
    private List<byte[]> Keys => field ??= LoadKeys();

    public string Seal(string text)
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var result = new byte[NonceLength + TagLength + plain.Length];
        var nonce = result.AsSpan(0, NonceLength);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(Keys[0], TagLength);
        cipher.Encrypt(nonce, plain, result.AsSpan(NonceLength + TagLength), result.AsSpan(NonceLength, TagLength));
        return Convert.ToBase64String(result);
    }

    /// <summary>None for a text that was changed, or sealed with another key.</summary>
    public string? Unseal(string text)
    {
        var data = new byte[text.Length];
        if (!Convert.TryFromBase64String(text, data, out var length) || length < NonceLength + TagLength) return null;
        foreach (var key in Keys)
        {
            if (Open(data.AsSpan(0, length), key) is not { } plain) continue;
            if (Keys.Exists(other => !other.AsSpan().SequenceEqual(key))) Keep(key);
            return plain;
        }
        return null;
    }

    private static string? Open(ReadOnlySpan<byte> data, byte[] key)
    {
        var content = data[(NonceLength + TagLength)..];
        var plain = new byte[content.Length];
        try
        {
            using var cipher = new AesGcm(key, TagLength);
            cipher.Decrypt(data[..NonceLength], content, data.Slice(NonceLength, TagLength), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private List<byte[]> LoadKeys()
    {
        try
        {
            List<byte[]> keys = [.. _files.Select(Load).OfType<byte[]>()];
            if (keys.Count == _files.Length) return keys;
            if (keys.Count == 0) keys.Add(RandomNumberGenerator.GetBytes(KeyLength));
            Write(keys[0]);
            return keys;
        }
        catch (Exception failure) when (IsOfFiles(failure))
        {
            // Perhaps they are whole, so they are left alone. But nothing sealed now can be read after this run.
            EngineLog.Exception(failure);
            return [RandomNumberGenerator.GetBytes(KeyLength)];
        }
    }

    private void Keep(byte[] key)
    {
        Keys.Clear();
        Keys.Add(key);
        Write(key);
    }

    private void Write(byte[] key)
    {
        try
        {
            foreach (var file in _files) SafeFile.Write(file, Guarded(key, protect: true), isSecret: true);
        }
        catch (Exception failure) when (IsOfFiles(failure))
        {
            EngineLog.Exception(failure);
        }
    }

    private static byte[]? Load(string file)
    {
        try
        {
            return SafeFile.Read(file) is { } content && Guarded(content, protect: false) is { Length: KeyLength } key ? key : null;
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    // Elsewhere the file's mode is all that guards it.
    private static byte[] Guarded(byte[] key, bool protect) => !OperatingSystem.IsWindows() ? key
        : protect ? ProtectedData.Protect(key, null, DataProtectionScope.CurrentUser)
        : ProtectedData.Unprotect(key, null, DataProtectionScope.CurrentUser);

    private static bool IsOfFiles(Exception failure) => failure is IOException or UnauthorizedAccessException;
}
