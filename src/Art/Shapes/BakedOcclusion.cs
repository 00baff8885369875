using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// The cache of baked ambient occlusion: one small file for each body, which starts with the hash of all its shapes.
/// A changed recipe, or changed code that builds other shapes, has another hash and is baked anew.
/// </summary>
public static class BakedOcclusion
{
    const int Version = 1;                              // raise it when Occlusion itself bakes differently

    /// <summary>Applies the occlusion from the file. If that is missing or out of date, "bake" computes it, and the file is written.</summary>
    public static void Apply(string file, IReadOnlyList<MeshBuilder> meshes, Action bake)
    {
        byte[] hash = Hash(meshes);
        if (CacheFile.Read(file) is { } known && known.Length == hash.Length + meshes.Sum(m => m.Vertices.Count)
            && known.AsSpan(0, hash.Length).SequenceEqual(hash))
        {
            int next = hash.Length;
            foreach (MeshBuilder mesh in meshes)
                foreach (ref Vertex v in CollectionsMarshal.AsSpan(mesh.Vertices))
                    v.Ao = known[next++];
            return;
        }
        bake();
        CacheFile.Write(file, [.. hash, .. meshes.SelectMany(m => m.Vertices).Select(v => v.Ao)]);
    }

    static byte[] Hash(IReadOnlyList<MeshBuilder> meshes)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData([Version]);
        foreach (MeshBuilder mesh in meshes)
            hash.AppendData(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(mesh.Vertices)));
        return hash.GetHashAndReset();
    }
}
