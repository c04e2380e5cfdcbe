namespace Benchmarks;

/// <summary>Nothing but the window that <see cref="Program"/> has opened.</summary>
sealed class EmptyWindow : IBenchmark
{
    public IEnumerable<Row> Run() => [];
}
