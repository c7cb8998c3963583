using System.Security.Cryptography;
using System.Text;

namespace Zendria.Client.Services;

/// <summary>Makes secrets unreadable where they are stored. The key lies in a file that only this user can read.</summary>
public sealed class TextSealer(string folder)
{
    private const int KeyLength = 32;
    private const int NonceLength = 12;
    private const int TagLength = 16;

    private byte[] Key => field ??= LoadKey(Path.Combine(folder, "seal.key"));

    public string Seal(string text)
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var result = new byte[NonceLength + TagLength + plain.Length];
        var nonce = result.AsSpan(0, NonceLength);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(Key, TagLength);
        cipher.Encrypt(nonce, plain, result.AsSpan(NonceLength + TagLength), result.AsSpan(NonceLength, TagLength));
        return Convert.ToBase64String(result);
    }

    /// <summary>None for a text that was changed, or sealed with another key.</summary>
    public string? Unseal(string text)
    {
        var data = new byte[text.Length];
        if (!Convert.TryFromBase64String(text, data, out var length) || length < NonceLength + TagLength) return null;
        var content = data.AsSpan(NonceLength + TagLength, length - NonceLength - TagLength);
        try
        {
            using var cipher = new AesGcm(Key, TagLength);
            cipher.Decrypt(data.AsSpan(0, NonceLength), content, data.AsSpan(NonceLength, TagLength), content);
            return Encoding.UTF8.GetString(content);
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private static byte[] LoadKey(string file)
    {
        try
        {
            if (File.Exists(file) && Guarded(File.ReadAllBytes(file), protect: false) is { Length: KeyLength } known) return known;
            var key = RandomNumberGenerator.GetBytes(KeyLength);
            Write(file, Guarded(key, protect: true));
            return key;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or CryptographicException)
        {
            // Then nothing sealed now can be read after this run.
            EngineLog.Exception(failure);
            return RandomNumberGenerator.GetBytes(KeyLength);
        }
    }

    // Elsewhere the file's mode is all that guards it.
    private static byte[] Guarded(byte[] key, bool protect) => !OperatingSystem.IsWindows() ? key
        : protect ? ProtectedData.Protect(key, null, DataProtectionScope.CurrentUser)
        : ProtectedData.Unprotect(key, null, DataProtectionScope.CurrentUser);

    private static void Write(string file, byte[] key)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Delete(file);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var stream = new FileStream(file, options);
        stream.Write(key);
    }
}
