/*
 * Reports a bad index together with the array's count and name.
 */
namespace ZorvPlugin.Data.Json;

public class JIndexOutOfRangeException(JArray array, int index)
    : JsonException($"Index {index} out of array range! (count={array.Count},name=\"{array.Name}\")");
