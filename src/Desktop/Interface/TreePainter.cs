using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>Traverses the scene tree and draws its widgets.</summary>
sealed class TreePainter(DrawList quads, SpritePainter sprites, LabelPainter labels)
{
    const int DepthsOfWidgets = 1 << 12;                   // within one panel
    const float Ahead = 200;                               // pixels around a list in which cards are painted, too, so that they are ready when the player scrolls

    readonly Scales _scales = new();
    readonly Veils _veils = new();
    Vector2 _middle;
    float _screen;

    /// <summary>The areas where robots can be seen in the scene, in the interface's units.</summary>
    public IReadOnlyList<Area> Bodies { set => _veils.Bodies = value; }

    /// <summary>Called when a scene has ended.</summary>
    public void Forget() => _scales.Clear();

    /// <summary>Draws everything below a node.</summary>
    /// <param name="size">Of the window, in pixels.</param>
    public void Draw(Node top, Vector2 size)
    {
        _middle = new(MathF.Floor(size.X / 2), MathF.Floor(size.Y / 2));
        _screen = size.Y / Screen.Height;
        _scales.NextFrame();
        _veils.NextFrame();
        foreach (Node node in top.Children)
            Draw(node, new DrawContext(default, _screen), 0);
    }

    void Draw(Node node, in DrawContext above, int depth)
    {
        if (!node.On)
            return;

        Sprite? sprite = node.Get<Sprite>();
        Label? label = node.Get<Label>();
        Panel? panel = node.Get<Panel>();
        Button? button = node.Get<Button>();
        float alpha = above.Alpha * (panel == null ? 1 : panel.Color.W * _veils.Of(panel));
        float raster = above.Raster * _scales.Still(node);
        if (alpha <= 0)
            return;

        Matrix3x2 answer = above.Answer;
        float swell = button != null && sprite == null ? _scales.Answer(node, button) : 1;
        if (swell != 1)
            answer = Matrix3x2.CreateScale(swell, PlaceOf(node)) * answer;
        Matrix3x2 matrix = MatrixOf(node, raster);
        DrawContext frame = above with { Raster = raster, Alpha = alpha, Matrix = answer.IsIdentity ? matrix : matrix * answer, Answer = answer };
        if (panel is { Depth: not 0 })
            depth = panel.Depth;
        Area? window = quads.Window;
        if (panel?.Shown is { } shown)
            quads.Window = Cut(window, shown);
        if (sprite is { Enabled: true } && IsNear(frame, sprite))
        {
            quads.Depth = depth * DepthsOfWidgets + sprite.Depth;
            sprites.Draw(frame, sprite, button, button != null && App.Current.Input.Hot == node);
        }
        if (label is { Enabled: true } && IsNear(frame, label))
        {
            quads.Depth = depth * DepthsOfWidgets + label.Depth;
            labels.Draw(frame, label, _screen);
        }
        DrawContext below = frame with
        {
            Alpha = alpha * (sprite?.Color.W ?? 1) * (label?.Color.W ?? 1),
            IsDull = above.IsDull || button is { Enabled: false },
            IsHeld = above.IsHeld || button is { IsHeld: true } && sprite != null,
        };
        foreach (Node child in node.Children)
            Draw(child, below, depth);
        quads.Window = window;
    }

    /// <summary>The transform from raster pixels around the node's middle to the window. At rest it is rounded to whole pixels.</summary>
    Matrix3x2 MatrixOf(Node node, float raster)
    {
        Matrix4x4 m = node.Matrix;
        float part = _screen / raster;
        Vector2 place = PlaceOf(node);
        Matrix3x2 matrix = new(m.M11 * part, -m.M12 * part, -m.M21 * part, m.M22 * part, place.X, place.Y);
        bool still = MathF.Abs(matrix.M11 - 1) < 1e-3f && MathF.Abs(matrix.M22 - 1) < 1e-3f && matrix.M12 == 0 && matrix.M21 == 0;
        return still ? Matrix3x2.CreateTranslation(MathF.Round(matrix.M31), MathF.Round(matrix.M32)) : matrix;
    }

    /// <summary>The node's middle in the window.</summary>
    Vector2 PlaceOf(Node node) => new(_middle.X + node.Matrix.M41 * _screen, _middle.Y - node.Matrix.M42 * _screen);

    /// <summary>Whether a widget is visible now or soon (culling).</summary>
    bool IsNear(in DrawContext frame, Widget widget)
    {
        if (quads.Window is not { } window)
            return true;

        Vector2 at = frame.Matrix.Translation;
        float reach = Ahead + widget.Size.Length() * frame.Raster;
        return window.Wider(new(reach)).Holds(at);
    }

    /// <summary>The clipping window in pixels, y down: a panel's own, inside of the one around it.</summary>
    Area Cut(Area? around, Area panel)
    {
        Vector2 corner = Rounded(new(_middle.X + panel.Low.X * _screen, _middle.Y - panel.High.Y * _screen));
        Area own = new(corner, corner + Rounded(panel.Size * _screen));
        Area shown = around?.Within(own) ?? own;
        return shown with { High = Vector2.Max(shown.Low, shown.High) };

        static Vector2 Rounded(Vector2 pixels) => new(MathF.Round(pixels.X), MathF.Round(pixels.Y));
    }
}
