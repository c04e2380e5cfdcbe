namespace Engine;

/// <summary>A mesh that is drawn in one frame only, without a renderer.</summary>
readonly record struct PassingMesh(Mesh Mesh, Matrix ToWorld, Material Material, int Layer, int Frame);
