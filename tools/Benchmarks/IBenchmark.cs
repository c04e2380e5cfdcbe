namespace Benchmarks;

interface IBenchmark
{
    /// <summary>Whether it must not inherit compiled code, memory and state from other benchmarks.</summary>
    bool NeedsOwnProcess => false;

    bool NeedsWindow => false;
    bool RunsByDefault => true;

    IEnumerable<Row> Run();
}
