/*
 * Runs DES over whole byte arrays, chaining the blocks in CBC mode. The static tables are built
 * once, and the constructor turns a key into sixteen round keys, which are only read afterwards.
 * Encrypt and Decrypt pad or strip the data and chain the blocks, while Run carries a single block
 * through the rounds. Both directions share Run and differ only in the order in which it takes the
 * round keys. Take does every reordering of bits, and Mix looks up the prepared box results.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;

namespace ZorvPlugin.Security;

/// <summary>
/// DES in CBC mode with PKCS#7 padding. Systems are giving this cipher up, so the game does not rely on theirs but follows the
/// standard, FIPS 46-3.
/// </summary>
sealed class DESCipher
{
    const int Block = 8;

    // Each number is the bit to take, counted from 1 at the upper end.
    static readonly byte[] initial = [.. from first in (byte[])[58, 60, 62, 64, 57, 59, 61, 63] from row in Enumerable.Range(0, 8) select (byte)(first - 8 * row)];
    /// <summary>
    /// The inverse of the table above, so it must be declared after it: static fields are
    /// initialised in the order of the text. Bit 1 stands at index 39 of the first table, so the
    /// first entry here is 40.
    /// </summary>
    static readonly byte[] final = [.. from bit in Enumerable.Range(1, 64) select (byte)(Array.IndexOf(initial, (byte)bit) + 1)];

    static readonly byte[] spread =
    [
        16, 7, 20, 21, 29, 12, 28, 17, 1, 15, 23, 26, 5, 18, 31, 10, 2, 8, 24, 14, 32, 27, 3, 9, 19, 13, 30, 6, 22, 11, 4, 25,
    ];

    /// <summary>
    /// Picks 56 of the key's 64 bits. The lowest bit of each byte (8, 16, up to 64) is absent, so
    /// keys that differ only there encipher alike.
    /// </summary>
    static readonly byte[] keyBits =
    [
        57, 49, 41, 33, 25, 17, 9, 1, 58, 50, 42, 34, 26, 18, 10, 2, 59, 51, 43, 35, 27, 19, 11, 3, 60, 52, 44, 36,
        63, 55, 47, 39, 31, 23, 15, 7, 62, 54, 46, 38, 30, 22, 14, 6, 61, 53, 45, 37, 29, 21, 13, 5, 28, 20, 12, 4,
    ];

    static readonly byte[] roundKeyBits =
    [
        14, 17, 11, 24, 1, 5, 3, 28, 15, 6, 21, 10, 23, 19, 12, 4, 26, 8, 16, 7, 27, 20, 13, 2,
        41, 52, 31, 37, 47, 55, 30, 40, 51, 45, 33, 48, 44, 49, 39, 56, 34, 53, 46, 42, 50, 36, 29, 32,
    ];

    /// <summary>One box a line, with its four rows of 16 hexadecimal digits.</summary>
    static readonly string[] boxes =
    [
        "E4D12FB83A6C5907 0F74E2D1A6CB9538 41E8D62BFC973A50 FC8249175B3EA06D",
        "F18E6B34972DC05A 3D47F28EC01A69B5 0E7BA4D158C6932F D8A13F42B67C05E9",
        "A09E63F51DC7B428 D709346A285ECBF1 D6498F30B12C5AE7 1AD069874FE3B52C",
        "7DE3069A1285BC4F D8B56F03472C1AE9 A690CB7DF13E5284 3F06A1D8945BC72E",
        "2C417AB6853FD0E9 EB2C47D150FA3986 421BAD78F9C5630E B8C71E2D6F09A453",
        "C1AF92680D34E75B AF427C9561DE0B38 9EF528C3704A1DB6 432C95FABE17608D",
        "4B2EF08D3C975A61 D0B7491AE35C2F86 14BDC37EAF680592 6BD814A7950FE23C",
        "D2846FB1A93E50C7 1FD8A374C56B0E92 7B419CE206ADF358 21E74A8DFC90356B",
    ];

    /// <summary>What each box gives for six bits, already spread over the half block.</summary>
    static readonly uint[,] results = Spread();

    /// <summary>
    /// Each holds 48 bits at the lower end, six for each box.
    /// </summary>
    readonly ulong[] roundKeys = new ulong[16];

    /// <param name="key">8 bytes.</param>
    public DESCipher(ReadOnlySpan<byte> key)
    {
        var bits = Take(Read(key), 64, keyBits);
        for (var round = 0; round < 16; round++)
        {
            // Rounds 0, 1, 8 and 15 turn the halves by one and the other twelve by two. That makes
            // 28 in all, a full circle for a half of 28 bits.
            bits = Turned(bits);
            if (round is not (0 or 1 or 8 or 15))
                bits = Turned(bits);
            roundKeys[round] = Take(bits, 56, roundKeyBits);
        }
    }

    public byte[] Encrypt(ReadOnlySpan<byte> bytes, ReadOnlySpan<byte> iv)
    {
        // Between 1 and 8, never 0: 5 bytes get 3 more, and 8 bytes get a whole block of 8.
        // Decrypt relies on the last byte being a count.
        var padding = Block - bytes.Length % Block;
        var result = new byte[bytes.Length + padding];
        result.AsSpan(bytes.Length).Fill((byte)padding);
        bytes.CopyTo(result);
        var last = Read(iv);
        for (var at = 0; at < result.Length; at += Block)
        {
            // The block still holds plain bytes here. It is mixed with the enciphered block before
            // it, or with the IV at the start, and then overwritten in place.
            last = Run(Read(result.AsSpan(at, Block)) ^ last, 0, 1);
            BinaryPrimitives.WriteUInt64BigEndian(result.AsSpan(at), last);
        }
        return result;
    }

    /// <exception cref="CryptographicException">The bytes were not made with this key.</exception>
    public byte[] Decrypt(ReadOnlySpan<byte> bytes, ReadOnlySpan<byte> iv)
    {
        if (bytes.Length == 0 || bytes.Length % Block != 0)
            throw new CryptographicException("The length is not that of enciphered bytes");
        var result = new byte[bytes.Length];
        var last = Read(iv);
        for (var at = 0; at < result.Length; at += Block)
        {
            // Kept apart because the next block needs the enciphered form of this one, not the
            // plain result.
            var next = Read(bytes.Slice(at, Block));
            BinaryPrimitives.WriteUInt64BigEndian(result.AsSpan(at), Run(next, 15, -1) ^ last);
            last = next;
        }
        var padding = result[^1];
        // The range is tested first, so the slice can't reach beyond the result, which has at
        // least 8 bytes.
        return padding is > 0 and <= Block && !result.AsSpan(^padding..).ContainsAnyExcept(padding)
            ? result[..^padding]
            : throw new CryptographicException("The padding is invalid");
    }

    /// <summary>
    /// Keys and IVs pass through here too, so one of another length throws instead of being cut or
    /// filled.
    /// </summary>
    static ulong Read(ReadOnlySpan<byte> block) =>
        block.Length == Block ? BinaryPrimitives.ReadUInt64BigEndian(block) : throw new CryptographicException("A key or block has 8 bytes");

    ulong Run(ulong block, int first, int step)
    {
        block = Take(block, 64, initial);
        var (left, right) = ((uint)(block >> 32), (uint)block);
        for (int i = 0, round = first; i < 16; i++, round += step)
            (left, right) = (right, left ^ Mix(right, roundKeys[round]));
        // The halves go back in swapped order. That is why the same rounds with the keys reversed
        // undo the block.
        return Take((ulong)right << 32 | left, 64, final);
    }

    static uint Mix(uint half, ulong key)
    {
        // Each box sees its four bits and the neighbours on both sides.
        var mixed = 0u;
        // For box 0 the half is turned by 5, which leaves its lowest bit followed by its five
        // highest in the lower six. The results of the boxes occupy different bits, so XOR merely
        // joins them.
        for (var box = 0; box < 8; box++)
            mixed ^= results[box, (uint.RotateLeft(half, 4 * box + 5) ^ (uint)(key >> 42 - 6 * box)) & 63];
        return mixed;
    }

    /// <summary>Turns both halves of the 56 bits to the left by one.</summary>
    static ulong Turned(ulong bits) => bits << 1 & 0xFF_FFFF_EFFF_FFFE | bits >> 27 & 0x1000_0001;

    static ulong Take(ulong from, int width, byte[] bits)
    {
        // Bit 1 is the highest of the given width: with a width of 56, bit 14 is shifted down by
        // 42. The first entry of the table ends up highest in the result.
        ulong taken = 0;
        foreach (var bit in bits)
            taken = taken << 1 | from >> width - bit & 1;
        return taken;
    }

    static uint[,] Spread()
    {
        var results = new uint[8, 64];
        for (var box = 0; box < 8; box++)
            for (var bits = 0; bits < 64; bits++)
            {
                // The outer two bits give the row and the middle four the column. For 27 (011011)
                // that is row 1, column 13, which in box 0 holds the digit 5. A row takes 17
                // characters because of the space after it.
                var (row, column) = (bits >> 4 & 2 | bits & 1, bits >> 1 & 15);
                var digit = Convert.ToUInt32(boxes[box].Substring(row * 17 + column, 1), 16);
                results[box, bits] = (uint)Take(digit << 28 - 4 * box, 32, spread);
            }
        return results;
    }
}
