using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The listener of all 3D sound: hears the scene from where the camera is.</summary>
static class Ear
{
    const float Loudspeakers = 0.5f;    // the sine of the angle between straight ahead and each loudspeaker

    static Camera? Camera => App.State<List<Camera>>().Find(camera => camera.Active);

    public static float Distance(Vector3 place) => Camera is { } camera ? Vector3.Distance(camera.Node.World, place) : 0;

    /// <summary>Panning: the side from which a place is heard, from -1 on the left to 1 on the right.</summary>
    public static float Side(Vector3 place)
    {
        if (Camera is not { } camera || camera.Node.World == place)
            return 0;

        Vector3 way = Vector3.Transform(place - camera.Node.World, Quaternion.Inverse(camera.Node.WorldRotation));
        return Math.Clamp(-way.X / way.Length() / Loudspeakers, -1, 1);     // looking along +Z, +X is on the left
    }
}
