/*
 * Measures nothing: Run returns an empty sequence, so no row appears.
 */
namespace Benchmarks;

sealed class EmptyWindow : IBenchmark
{
    public IEnumerable<Row> Run() => [];
}
