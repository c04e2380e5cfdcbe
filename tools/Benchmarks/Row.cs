/*
 * Holds one printed result as finished text, budget included.
 */
namespace Benchmarks;

readonly record struct Row(string What, string Measured, string Bar);
