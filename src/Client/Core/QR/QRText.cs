using System.Text;

namespace ZorvPlugin.QR;

/// <summary>A text in the tightest of the three ways to write it: digits, capitals with a few signs, or bytes.</summary>
sealed class QRText
{
    const string Capitals = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ $%*+-./:";

    readonly List<bool> bits = [];
    readonly int mode, length;
    readonly (int Small, int Middle, int Large) lengthBits;

    public QRText(string text)
    {
        length = text.Length;
        if (text.All(char.IsAsciiDigit))
        {
            (mode, lengthBits) = (1, (10, 12, 14));
            foreach (var digits in text.Chunk(3))
                Write(bits, int.Parse(digits), digits.Length * 3 + 1);
        }
        else if (text.All(Capitals.Contains))
        {
            (mode, lengthBits) = (2, (9, 11, 13));
            foreach (var pair in text.Chunk(2))
                if (pair is [var first, var second])
                    Write(bits, Capitals.IndexOf(first) * 45 + Capitals.IndexOf(second), 11);
                else
                    Write(bits, Capitals.IndexOf(pair[0]), 6);
        }
        else
        {
            (mode, lengthBits) = (4, (8, 16, 16));
            var bytes = (text.All(c => c < 256) ? Encoding.Latin1 : Encoding.UTF8).GetBytes(text);
            length = bytes.Length;
            foreach (var value in bytes)
                Write(bits, value, 8);
        }
    }

    public int BitCount(int version) => 4 + LengthBits(version) + bits.Count;

    /// <summary>With its heading, filled up to <paramref name="room"/> codewords.</summary>
    public byte[] ToCodewords(int version, int room)
    {
        List<bool> all = [];
        Write(all, mode, 4);
        Write(all, length, LengthBits(version));
        all.AddRange(bits);

        // Up to four zeros end the text, more complete the byte; the bytes that are left get a fixed pattern.
        var codewords = new byte[room];
        for (var i = 0; i < all.Count; i++)
            if (all[i])
                codewords[i / 8] |= (byte)(0x80 >> i % 8);
        for (int i = (Math.Min(all.Count + 4, room * 8) + 7) / 8, filler = 0xEC; i < room; i++, filler ^= 0xEC ^ 0x11)
            codewords[i] = (byte)filler;
        return codewords;
    }

    int LengthBits(int version) => version < 10 ? lengthBits.Small : version < 27 ? lengthBits.Middle : lengthBits.Large;

    static void Write(List<bool> bits, int value, int count)
    {
        for (var bit = count - 1; bit >= 0; bit--)
            bits.Add((value >> bit & 1) != 0);
    }
}
