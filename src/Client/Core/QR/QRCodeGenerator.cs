namespace ZorvPlugin.QR;

/// <summary>Makes QR codes, model 2, as ISO/IEC 18004 has them.</summary>
public static class QRCodeGenerator
{
    const int LargestVersion = 40;

    // By level, then by version from 1.
    static readonly byte[][] correctionPerBlock =
    [
        [7, 10, 15, 20, 26, 18, 20, 24, 30, 18, 20, 24, 26, 30, 22, 24, 28, 30, 28, 28, 28, 28, 30, 30, 26, 28, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30],
        [10, 16, 26, 18, 24, 16, 18, 22, 22, 26, 30, 22, 22, 24, 24, 28, 28, 26, 26, 26, 26, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28, 28],
        [13, 22, 18, 26, 18, 24, 18, 22, 20, 24, 28, 26, 24, 20, 30, 24, 28, 28, 26, 30, 28, 30, 30, 30, 30, 28, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30],
        [17, 28, 22, 16, 22, 28, 26, 26, 24, 28, 24, 28, 22, 24, 24, 30, 28, 28, 26, 28, 30, 24, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30, 30],
    ];
    static readonly byte[][] blockCounts =
    [
        [1, 1, 1, 1, 1, 2, 2, 2, 2, 4, 4, 4, 4, 4, 6, 6, 6, 6, 7, 8, 8, 9, 9, 10, 12, 12, 12, 13, 14, 15, 16, 17, 18, 19, 19, 20, 21, 22, 24, 25],
        [1, 1, 1, 2, 2, 4, 4, 4, 5, 5, 5, 8, 9, 9, 10, 10, 11, 13, 14, 16, 17, 17, 18, 20, 21, 23, 25, 26, 28, 29, 31, 33, 35, 37, 38, 40, 43, 45, 47, 49],
        [1, 1, 2, 2, 4, 4, 6, 6, 8, 8, 8, 10, 12, 16, 12, 17, 16, 18, 21, 20, 23, 23, 25, 27, 29, 34, 34, 35, 38, 40, 43, 45, 48, 51, 53, 56, 59, 62, 65, 68],
        [1, 1, 2, 4, 4, 4, 5, 6, 8, 8, 11, 11, 16, 16, 18, 16, 19, 21, 25, 25, 25, 34, 30, 32, 35, 37, 40, 42, 45, 48, 51, 54, 57, 60, 63, 66, 70, 74, 77, 81],
    ];

    /// <summary>The dark modules, by column from the left and row from the top, without the quiet zone.</summary>
    /// <exception cref="ArgumentException">The text is too long.</exception>
    public static bool[,] Encode(string text, ErrorCorrectionLevel level)
    {
        var content = new QRText(text);
        for (var version = 1; version <= LargestVersion; version++)
        {
            var blocks = blockCounts[(int)level][version - 1];
            var correction = correctionPerBlock[(int)level][version - 1];
            var room = QRSymbol.CodewordsOf(version) - blocks * correction;
            if (content.BitCount(version) <= room * 8)
                return QRSymbol.Draw(version, level, Interleave(content.ToCodewords(version, room), blocks, correction));
        }
        throw new ArgumentException($"A QR code of level {level} can't hold {text.Length} characters", nameof(text));
    }

    /// <summary>Cuts the data into blocks, adds the correction of each and mixes them, so that a stain hurts every block a little.</summary>
    static byte[] Interleave(byte[] data, int blocks, int correction)
    {
        var shortLength = data.Length / blocks;
        var shortBlocks = blocks - data.Length % blocks;
        var parts = new ArraySegment<byte>[blocks];
        var corrections = new byte[blocks][];
        for (int i = 0, start = 0; i < blocks; start += parts[i++].Count)
        {
            parts[i] = new(data, start, shortLength + (i < shortBlocks ? 0 : 1));
            corrections[i] = ReedSolomon.Correction(parts[i], correction);
        }

        var mixed = new List<byte>(data.Length + blocks * correction);
        for (var at = 0; at <= shortLength; at++)
            foreach (var part in parts)
                if (at < part.Count)
                    mixed.Add(part[at]);
        for (var at = 0; at < correction; at++)
            foreach (var own in corrections)
                mixed.Add(own[at]);
        return [.. mixed];
    }
}
