namespace Clankdown.Compatibility;

/// <summary>Lines and pictures over the whole screen. They last for one step, so they have to be drawn again in each.</summary>
public static class UtilityDrawing
{
    const string Line = "mark-straight";
    const float Thickness = 2;
    const int OverAll = 100_000;

    extension(Utility)
    {
        /// <summary>Between two points of the screen, as <see cref="Camera.ToScreen"/> tells them.</summary>
        public static void DrawScreenLine(Camera camera, Vector2 from, Vector2 to)
        {
            if (!camera.Active)
                return;

            Vector2 way = to - from;
            Sprite line = Show("line", (from + to) / 2, new(way.Length(), Thickness));
            line.Name = Line;
            line.Node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
        }

        /// <summary>A part of a drawing; both places are left, top, width and height, that on the screen from its upper left corner.</summary>
        public static void DrawTexture(Vector4 place, string texture, Vector4 part) => Utility.DrawTexture(place, texture, part, Vector4.One);

        public static void DrawTexture(Vector4 place, string texture, Vector4 part, Vector4 color)
        {
            Vector2 size = new(place.Z, place.W), middle = new Vector2(place.X, -place.Y) + (Screen.Size * new Vector2(-1, 1) + size * new Vector2(1, -1)) / 2;
            Sprite picture = Show(texture, middle, size);
            (picture.Name, picture.Color) = (texture, color);
            picture.TakeOwnSize();
            Vector2 whole = picture.Size, scale = size / new Vector2(part.Z, part.W), shift = (whole / 2 - new Vector2(part.X, part.Y) - new Vector2(part.Z, part.W) / 2) * scale;
            picture.Size = whole * scale;
            picture.Node.Position += new Vector3(shift.X, -shift.Y, 0);
            picture.Node.Parent!.Get<Panel>()!.Window = (middle, size);
        }
    }

    static Sprite Show(string name, Vector2 middle, Vector2 size)
    {
        Node layer = new(name);
        layer.Add<Panel>().Depth = OverAll;
        layer.Add<OneStep>();
        Node shown = new(name, layer) { Position = new(middle, 0) };
        Sprite sprite = shown.Add<Sprite>();
        sprite.Size = size;
        return sprite;
    }

    sealed class OneStep : Component
    {
        protected override void OnStep() => Node.Destroy();
    }
}
