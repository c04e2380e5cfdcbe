namespace Benchmarks;

interface IBenchmark
{
    bool NeedsWindow => false;

    IEnumerable<Row> Run();
}
