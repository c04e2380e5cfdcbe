/*
 * Checks the packing of sprites onto pages, once with made-up rectangles and once on the real
 * result in out/content/sprites, which must have been built before.
 */
using ContentBuilder.Sprites;

namespace Tests.Look;

public class SpritePagesTests
{
    const int Step = 4;

    [Fact]
    public void Rectangles_keep_apart_and_fill_the_pages_well()
    {
        // The fixed seed gives the same sizes in every run; one very large square is added at the
        // end.
        var random = new Random(7);
        (int Width, int Height)[] sizes = [.. Enumerable.Range(0, 600).Select(_ => (random.Next(10, 400), random.Next(10, 300))), (2048, 2048)];
        var places = Packer.Pack(sizes, Step);

        for (var i = 0; i < sizes.Length; i++)
        {
            Assert.True(places[i].X + sizes[i].Width <= Packer.PageSize && places[i].Y + sizes[i].Height <= Packer.PageSize);
            // Each pair is compared once: on different pages, or apart in at least one direction.
            for (var j = 0; j < i; j++)
                Assert.True(places[i].Page != places[j].Page
                    || Apart(places[i].X, sizes[i].Width, places[j].X, sizes[j].Width)
                    || Apart(places[i].Y, sizes[i].Height, places[j].Y, sizes[j].Height));
        }
        var area = sizes.Sum(size => (double)size.Width * size.Height) / Packer.PageSize / Packer.PageSize;
        // The area in pages is the least number possible. With an area of 10, up to 12.5 is
        // allowed, so 12 pages pass and 13 fail.
        Assert.InRange(places.Max(place => place.Page) + 1, area, area * 1.15 + 1);

        // Apart includes the gap: a length of 10 from 0 lets the next start at 14.
        static bool Apart(int a, int aLength, int b, int bLength) => a + aLength + Step <= b || b + bLength + Step <= a;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Every_name_has_its_place_on_a_page(int scale)
    {
        var pages = Path.Combine(Repository.Root, "out", "content", "sprites");
        // The name is the second column; empty lines and those starting with # do not count.
        var names = SpriteStep.Lists(Path.Combine(Repository.Root, "content"))
            .SelectMany(File.ReadLines)
            .Where(line => line != "" && line[0] != '#').Select(line => line.Split('\t')[1]);
        var rows = File.ReadLines(Path.Combine(pages, $"sprites@{scale}.tsv")).Select(line => line.Split('\t')).ToArray();

        // Compares order and number too, so a row that is missing, doubled or moved fails.
        Assert.Equal(names, rows.Select(row => row[0]));
        Assert.All(rows.Select(row => row[1]).Distinct(), page => Assert.True(File.Exists(Path.Combine(pages, page)), page));
    }
}
