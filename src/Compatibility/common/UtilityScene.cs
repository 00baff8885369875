using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Nodes by name, and points in space.</summary>
public static class UtilityScene
{
    extension(Utility)
    {
        /// <summary>The first node of exactly this name: the parent itself, then depth first.</summary>
        public static Node? FindTransform(Node? parent, string name) => parent == null ? null : Utility.FindTransformRec(parent, name);

        public static Node? FindTransformRec(Node node, string name) => node.Search(name);

        /// <summary>"Root/Child/Node", from the root on.</summary>
        public static string GetCompleteBoneNameInHierarchy(Node root, Node node) =>
            node == root || node.Parent == null ? node.Name : $"{Utility.GetCompleteBoneNameInHierarchy(root, node.Parent)}/{node.Name}";

        /// <summary>Lets all that fades, grows or moves below a node go on, or stops it.</summary>
        public static void TweenSetEnable(Node? parent, bool enable)
        {
            foreach (Tween tween in Entrances.EntranceTweens(parent))
                tween.Enabled = enable;
        }

        /// <summary>Turns a point about another on the ground.</summary>
        public static Vector3 RotateZ(Vector3 point, Vector3 centre, float angle)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            float x = point.X - centre.X, z = point.Z - centre.Z;
            return new Vector3(centre.X + cos * x + sin * z, point.Y, centre.Z + cos * z - sin * x);
        }

        public static void RotateZ(ref Vector3 point, Vector3 centre, float angle) => point = Utility.RotateZ(point, centre, angle);

        /// <summary>The rectangle of the screen that a body covers.</summary>
        public static void GetScreenBounds(Camera camera, MeshFilter body, out Vector2 minimum, out Vector2 maximum)
        {
            Vector3[] corners = new Vector3[8];
            Utility.GetBoundingBoxCorners(body.Least, body.Most, corners);
            (minimum, maximum) = (new(1e30f), new(-1e30f));
            foreach (Vector3 corner in corners)
            {
                Vector3 seen = camera.ToScreen(Vector3.Transform(corner, body.Node.Matrix));
                (minimum, maximum) = (Vector2.Min(minimum, new(seen.X, seen.Y)), Vector2.Max(maximum, new(seen.X, seen.Y)));
            }
        }

        /// <summary>Near side first. From the top of that the far side goes round its edge.</summary>
        public static void GetBoundingBoxCorners(Vector3 minimum, Vector3 maximum, Vector3[] corners)
        {
            (corners[0], corners[1]) = (minimum, minimum with { X = maximum.X });
            (corners[2], corners[3]) = (minimum with { Y = maximum.Y }, maximum with { Z = minimum.Z });
            (corners[4], corners[5]) = (maximum, maximum with { X = minimum.X });
            (corners[6], corners[7]) = (maximum with { Y = minimum.Y }, minimum with { Z = maximum.Z });
        }
    }
}
