/*
 * Builds the module matrix of one QR version from finished codewords and picks its mask. Draw is
 * the way in: it lays the fixed patterns, reserves the format area, fills the free modules, then
 * tries eight masks and keeps the one with the lowest penalty. The steps share dark and isFixed,
 * indexed by column, then row. Codewords and masks skip what Fix has marked, so everything fixed
 * must be marked before the codewords are drawn.
 */
namespace ZorvPlugin.QR;

/// <summary>Places codewords and the fixed patterns on the square.</summary>
sealed class QRSymbol
{
    readonly int version, side;
    readonly bool[,] dark, isFixed;

    QRSymbol(int version)
    {
        this.version = version;
        side = version * 4 + 17;
        dark = new bool[side, side];
        isFixed = new bool[side, side];
    }

    /// <summary>How many bytes fit between the fixed patterns.</summary>
    public static int CodewordsOf(int version)
    {
        // Version 1 has 208 free modules, so 26 bytes. From version 2 the alignment marks come
        // off, from 7 also two blocks of 18 version bits. Version 2 keeps 359 modules: 44 bytes
        // and 7 modules over.
        var modules = (16 * version + 128) * version + 64;
        if (version >= 2)
        {
            var count = version / 7 + 2;
            modules -= (25 * count - 10) * count - 55;
        }
        if (version >= 7)
            modules -= 36;
        return modules / 8;
    }

    /// <summary>
    /// Codewords are placed in the order given, so correction bytes and interleaving must be done
    /// already.
    /// </summary>
    public static bool[,] Draw(int version, ErrorCorrectionLevel level, byte[] codewords)
    {
        var symbol = new QRSymbol(version);
        symbol.DrawPatterns();
        symbol.DrawFormat(level, 0); // Keeps its place free.
        symbol.DrawCodewords(codewords);

        var (best, least) = (0, int.MaxValue);
        // Masks leave the format bits alone, so these are redrawn for each mask before it is
        // scored. On a tie the lower mask stays.
        for (var mask = 0; mask < 8; mask++)
        {
            symbol.Invert(mask);
            symbol.DrawFormat(level, mask);
            if (symbol.Penalty() is var penalty && penalty < least)
                (best, least) = (mask, penalty);
            symbol.Invert(mask);
        }
        symbol.Invert(best);
        symbol.DrawFormat(level, best);
        return symbol.dark;
    }

    void Fix(int x, int y, bool isDark) => (dark[x, y], isFixed[x, y]) = (isDark, true);

    void DrawPatterns()
    {
        for (var i = 0; i < side; i++)
        {
            Fix(6, i, i % 2 == 0);
            Fix(i, 6, i % 2 == 0);
        }
        // Comes after the dotted lines, because the corner marks overwrite their ends.
        DrawFinder(3, 3);
        DrawFinder(side - 4, 3);
        DrawFinder(3, side - 4);

        var places = AlignmentPlaces();
        // The skipped spots lie under the corner marks. Version 2 has places 6 and 18, so just
        // (18, 18) is drawn.
        foreach (var x in places)
            foreach (var y in places)
                if (!(x == 6 && y == 6 || x == 6 && y == places[^1] || x == places[^1] && y == 6))
                    DrawAlignment(x, y);

        if (version >= 7)
            for (int i = 0, bits = WithCheck(version, 12, 0x1F25); i < 18; i++)
            {
                // Two mirrored blocks of 3 by 6, right beside the light lines of the far corner
                // marks.
                var (far, near) = (side - 11 + i % 3, i / 3);
                Fix(far, near, (bits >> i & 1) != 0);
                Fix(near, far, (bits >> i & 1) != 0);
            }
    }

    /// <summary>One of the three corner marks, with the light line around it.</summary>
    void DrawFinder(int middleX, int middleY)
    {
        for (var y = Math.Max(middleY - 4, 0); y <= Math.Min(middleY + 4, side - 1); y++)
            for (var x = Math.Max(middleX - 4, 0); x <= Math.Min(middleX + 4, side - 1); x++)
                Fix(x, y, Math.Max(Math.Abs(x - middleX), Math.Abs(y - middleY)) is not (2 or 4));
    }

    void DrawAlignment(int middleX, int middleY)
    {
        for (var y = -2; y <= 2; y++)
            for (var x = -2; x <= 2; x++)
                Fix(middleX + x, middleY + y, Math.Max(Math.Abs(x), Math.Abs(y)) != 1);
    }

    /// <summary>Columns and rows of the middles, evenly spread from the far end.</summary>
    int[] AlignmentPlaces()
    {
        if (version == 1)
            return [];
        var places = new int[version / 7 + 2];
        // Steps are even, so that marks crossing the dotted lines agree with them. Version 7 gives
        // 35 / 4 * 2 = 16 and places 6, 22, 38. Version 32 is the standard's exception; the
        // formula would give 28.
        var step = version == 32 ? 26 : (version * 4 + places.Length * 2 + 1) / (places.Length * 2 - 2) * 2;
        places[0] = 6;
        for (var i = 1; i < places.Length; i++)
            places[i] = side - 7 - (places.Length - 1 - i) * step;
        return places;
    }

    void DrawFormat(ErrorCorrectionLevel level, int mask)
    {
        // The standard numbers the levels in another order than the enum. The XOR keeps the field
        // from being all light, as M with mask 0 would give 0.
        var levelBits = level switch { ErrorCorrectionLevel.L => 1, ErrorCorrectionLevel.M => 0, ErrorCorrectionLevel.Q => 3, _ => 2 };
        var bits = WithCheck(levelBits << 3 | mask, 10, 0x537) ^ 0x5412;
        for (var i = 0; i < 15; i++)
        {
            var isDark = (bits >> i & 1) != 0;

            // Around the upper left mark, over the dotted lines.
            if (i < 8)
                Fix(8, i < 6 ? i : i + 1, isDark);
            else
                Fix(i == 8 ? 7 : 14 - i, 8, isDark);

            // Beside the other two.
            if (i < 8)
                Fix(side - 1 - i, 8, isDark);
            else
                Fix(8, side - 15 + i, isDark);
        }
        Fix(8, side - 8, true);
    }

    /// <summary>A number followed by the rest of its division in the field of two elements.</summary>
    static int WithCheck(int value, int degree, int divisor)
    {
        var rest = value;
        // Subtracts the divisor by XOR whenever the top bit moves out, so the rest stays below 1
        // << degree. The value must start below that, too.
        for (var i = 0; i < degree; i++)
            rest = rest << 1 ^ (rest >> degree - 1) * divisor;
        return value << degree | rest;
    }

    /// <summary>In columns of two from the right, up and down in turn.</summary>
    void DrawCodewords(byte[] codewords)
    {
        var bit = 0;
        for (var right = side - 1; right > 0; right -= 2)
        {
            if (right == 6) // The dotted line takes a whole column.
                right--;
            var isUpward = (right + 1 & 2) == 0;
            for (var i = 0; i < side; i++)
                for (var x = right; x > right - 2; x--)
                {
                    var y = isUpward ? side - 1 - i : i;
                    // The highest bit of each byte goes first. Free modules left at the end stay
                    // light here, but masks still invert them.
                    if (!isFixed[x, y] && bit < codewords.Length * 8)
                        dark[x, y] = (codewords[bit / 8] >> 7 - bit++ % 8 & 1) != 0;
                }
        }
    }

    /// <summary>Puts a mask on, or takes it off again.</summary>
    void Invert(int mask)
    {
        for (var y = 0; y < side; y++)
            for (var x = 0; x < side; x++)
                dark[x, y] ^= !isFixed[x, y] && mask switch
                {
                    0 => (x + y) % 2 == 0,
                    1 => y % 2 == 0,
                    2 => x % 3 == 0,
                    3 => (x + y) % 3 == 0,
                    4 => (x / 3 + y / 2) % 2 == 0,
                    5 => x * y % 2 + x * y % 3 == 0,
                    6 => (x * y % 2 + x * y % 3) % 2 == 0,
                    _ => ((x + y) % 2 + x * y % 3) % 2 == 0,
                };
    }

    /// <summary>How hard the symbol is to read: long lines, squares, false corner marks, too much of one colour.</summary>
    int Penalty()
    {
        var (penalty, darkCount) = (0, 0);
        for (var a = 0; a < side; a++)
        {
            penalty += LinePenalty(a, isColumn: true) + LinePenalty(a, isColumn: false);
            for (var b = 0; b < side; b++)
            {
                if (dark[a, b])
                    darkCount++;
                // Overlapping squares count separately: a 3 by 3 block of one colour costs 12.
                if (a > 0 && b > 0 && dark[a, b] == dark[a - 1, b] && dark[a, b] == dark[a, b - 1] && dark[a, b] == dark[a - 1, b - 1])
                    penalty += 3;
            }
        }
        // Each full 5 percent away from an even split costs 10; 265 dark of 441 gives 890 / 441 =
        // 2, so 20.
        return penalty + Math.Abs(darkCount * 20 - side * side * 10) / (side * side) * 10;
    }

    int LinePenalty(int line, bool isColumn)
    {
        const int window = (1 << 11) - 1, markThenLight = 0b10111010000, lightThenMark = 0b00001011101;
        var (penalty, run, seen) = (0, 0, 0);
        for (var i = 0; i < side; i++)
        {
            var isDark = isColumn ? dark[line, i] : dark[i, line];
            run = i > 0 && isDark == ((seen & 1) != 0) ? run + 1 : 1;
            // A run of five costs 3 and each further module 1, so seven cost 5.
            penalty += run == 5 ? 3 : run > 5 ? 1 : 0;
            seen = (seen << 1 | (isDark ? 1 : 0)) & window;
            // Before eleven modules are read, the window still holds starting zeros that would
            // pass for light modules: a line opening with 1011101 would match at i = 6.
            if (i >= 10 && seen is markThenLight or lightThenMark)
                penalty += 40;
        }
        return penalty;
    }
}
