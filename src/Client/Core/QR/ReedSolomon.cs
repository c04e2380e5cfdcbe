namespace ZorvPlugin.QR;

/// <summary>Error correction over the field of 256 elements that QR codes use.</summary>
static class ReedSolomon
{
    /// <summary>The rest of the data divided by the generator of this degree.</summary>
    public static byte[] Correction(ReadOnlySpan<byte> data, int degree)
    {
        var generator = Generator(degree);
        var rest = new byte[degree];
        foreach (var value in data)
        {
            var factor = (byte)(value ^ rest[0]);
            rest.AsSpan(1).CopyTo(rest);
            rest[^1] = 0;
            for (var i = 0; i < degree; i++)
                rest[i] ^= Times(generator[i], factor);
        }
        return rest;
    }

    /// <summary>(x - 1)(x - 2)(x - 4)… without the leading 1, highest power first.</summary>
    static byte[] Generator(int degree)
    {
        var result = new byte[degree];
        result[^1] = 1;
        byte root = 1;
        for (var i = 0; i < degree; i++, root = Times(root, 2))
            for (var j = 0; j < degree; j++)
                result[j] = (byte)(Times(result[j], root) ^ (j + 1 < degree ? result[j + 1] : 0));
        return result;
    }

    static byte Times(byte a, byte b)
    {
        var product = 0;
        for (var bit = 7; bit >= 0; bit--)
        {
            product = product << 1 ^ (product >> 7) * 0x11D;
            product ^= (b >> bit & 1) * a;
        }
        return (byte)product;
    }
}
