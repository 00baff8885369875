using System.Numerics;

namespace Clankdown.Engine;

public readonly record struct Bone(Vector3 Position, Quaternion Rotation, Vector3 Scale);
