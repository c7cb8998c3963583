using System.Runtime.ExceptionServices;
using System.Security.Cryptography;
using System.Text;
using Zendria.Engine.Storage;

namespace Zendria.Client.Services;

/// <summary>
/// Makes secrets unreadable where they are stored. The key lies in two files that only this user can read, should one be damaged
/// or in use. It goes wherever the folder goes: who copies that to a new computer finds his team there.
/// </summary>
public sealed class TextSealer
{
    private const int KeyLength = 32;
    private const int NonceLength = 12;
    private const int TagLength = 16;

    private readonly string[] _files;

    /// <summary>The first one seals. Where there are others, nobody knows yet which of the files is damaged.</summary>
    private readonly List<byte[]> _keys;

    private bool _isBound;

    /// <summary>Neither file could be written: the disk may have been full.</summary>
    private bool _isUnwritten;

    /// <exception cref="IOException">Neither file can be read now, but both may be whole. <see cref="UnauthorizedAccessException"/> says the same.</exception>
    public TextSealer(string folder)
    {
        _files = [Path.Combine(folder, "seal.key"), Path.Combine(folder, "seal.key.copy")];
        _keys = LoadKeys();
    }

    /// <summary>An earlier version has bound the key to one Windows user on one computer, and that was another.</summary>
    public bool IsOfOtherComputer => _isBound && _keys.Count == 0;

    public string Seal(string text)
    {
        if (_keys.Count == 0) Keep(RandomNumberGenerator.GetBytes(KeyLength));
        var plain = Encoding.UTF8.GetBytes(text);
        var result = new byte[NonceLength + TagLength + plain.Length];
        var nonce = result.AsSpan(0, NonceLength);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(_keys[0], TagLength);
        cipher.Encrypt(nonce, plain, result.AsSpan(NonceLength + TagLength), result.AsSpan(NonceLength, TagLength));
        return Convert.ToBase64String(result);
    }

    /// <summary>To be called before anything sealed is stored: without its key nobody could open it at the next start.</summary>
    public void StoreKey()
    {
        if (_isUnwritten) Write(_keys[0]);
    }

    /// <summary>None for a text that was changed, or sealed with another key.</summary>
    public string? Unseal(string text)
    {
        var data = new byte[text.Length];
        if (!Convert.TryFromBase64String(text, data, out var length) || length < NonceLength + TagLength) return null;
        foreach (var key in _keys)
        {
            if (Open(data.AsSpan(0, length), key) is not { } plain) continue;
            if (_keys.Exists(other => !other.AsSpan().SequenceEqual(key))) Keep(key);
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
        List<byte[]?> contents = [];
        Exception? obstacle = null;
        foreach (var file in _files)
        {
            try
            {
                contents.Add(SafeFile.Read(file));
            }
            catch (Exception failure) when (IsOfFiles(failure))
            {
                obstacle = failure;
            }
        }
        List<byte[]> keys = [.. contents.Select(KeyIn).OfType<byte[]>()];
        if (obstacle != null)
        {
            if (keys.Count == 0) ExceptionDispatchInfo.Throw(obstacle);
            // What can't be read may be the right one: it is left alone.
            return keys;
        }
        if (keys.Count > 0 && !contents.TrueForAll(static content => content?.Length == KeyLength)) Write(keys[0]);
        return keys;
    }

    private byte[]? KeyIn(byte[]? content)
    {
        if (content is not { Length: > KeyLength }) return content?.Length == KeyLength ? content : null;
        _isBound = true;
        if (!OperatingSystem.IsWindows()) return null;
        try
        {
            return ProtectedData.Unprotect(content, null, DataProtectionScope.CurrentUser) is { Length: KeyLength } key ? key : null;
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private void Keep(byte[] key)
    {
        _keys.Clear();
        _keys.Add(key);
        Write(key);
    }

    private void Write(byte[] key)
    {
        _isUnwritten = true;
        foreach (var file in _files)
        {
            try
            {
                SafeFile.Write(file, key, isSecret: true);
                _isUnwritten = false;
            }
            catch (Exception failure) when (IsOfFiles(failure))
            {
                EngineLog.Exception(failure);
            }
        }
    }

    private static bool IsOfFiles(Exception failure) => failure is IOException or UnauthorizedAccessException;
}
