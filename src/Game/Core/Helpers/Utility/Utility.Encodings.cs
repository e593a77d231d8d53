/*
 * Turns bytes and text into Base64 and back, reads hex, swaps byte order, hashes with MD5 and
 * flips streams with a one-byte key. A scrambled stream is a four-byte mark, left readable,
 * followed by the flipped content; Unscramble decides by that mark whether to flip or to copy.
 * Both work from the streams' current positions and leave them open for the caller.
 */
using System.Buffers.Binary;
using System.Text;

namespace Quarnel;

public static partial class Utility
{
    private static ReadOnlySpan<byte> ScrambledMark => "QSCR"u8;

    public static string EncodeBase64(string text) => EncodeBase64(Encoding.UTF8.GetBytes(text));

    public static string EncodeBase64(byte[] bytes) => Convert.ToBase64String(bytes);

    public static string DecodeBase64(string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));

    /// <summary>32 lower-case digits.</summary>
    public static string MD5(byte[] bytes) => Convert.ToHexStringLower(global::System.Security.Cryptography.MD5.HashData(bytes));

    public static string MD5FromFile(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(global::System.Security.Cryptography.MD5.HashData(file));
    }

    public static byte[] ConvertHexStringToByteArray(string hexString)
    {
        // Two digits make one byte: 0AFF gives 10 and 255.
        if (hexString.Length % 2 != 0)
            throw new ArgumentException($"The binary key cannot have an odd number of digits: {hexString}");
        return Convert.FromHexString(hexString);
    }

    /// <summary>
    /// 0x11223344 becomes 0x44332211.
    /// </summary>
    public static uint ReverseBytes(uint value) => BinaryPrimitives.ReverseEndianness(value);

    public static int convertEndian(int value) => BinaryPrimitives.ReverseEndianness(value);

    /// <summary>Hides a stream from a casual look. It protects nothing.</summary>
    public static void Scramble(Stream source, Stream target, byte key)
    {
        target.Write(ScrambledMark);
        CopyFlipped(source, target, key);
    }

    /// <summary>Undoes <see cref="Scramble"/>. A stream that isn't scrambled is copied as it is, or refused.</summary>
    public static bool Unscramble(Stream source, Stream target, byte key, bool onlyScrambled = false)
    {
        var mark = new byte[ScrambledMark.Length];
        // A single read may give fewer bytes than asked, so this goes on until the mark is full. A
        // shorter stream just ends it early, without an exception.
        var length = source.ReadAtLeast(mark, mark.Length, throwOnEndOfStream: false);
        if (mark.AsSpan(0, length).SequenceEqual(ScrambledMark))
        {
            CopyFlipped(source, target, key);
            return true;
        }
        // Nothing is written when refusing, but the source has already moved past the bytes read.
        if (onlyScrambled)
            return false;
        // The bytes taken for the check are content here, so they must go out before the rest.
        target.Write(mark, 0, length);
        source.CopyTo(target);
        return true;
    }

    /// <summary>
    /// XOR with the same key undoes itself, so one method serves both directions.
    /// </summary>
    private static void CopyFlipped(Stream source, Stream target, byte key)
    {
        var block = new byte[4096];
        for (int length; (length = source.Read(block)) > 0;)
        {
            for (var i = 0; i < length; i++)
                block[i] ^= key;
            // A read may fill only part of the block; what lies behind length is left over from
            // earlier.
            target.Write(block, 0, length);
        }
    }
}
