using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenPosition() : Tween<Vector3>(default)
{
    /// <summary>Whether both places are in world space instead of the parent's.</summary>
    public bool World { get; set; }

    protected override void Show(float factor)
    {
        Vector3 place = Vector3.Lerp(From, To, factor);
        if (World)
            Node.World = place;
        else
            Node.Position = place;
    }
}

/// <summary>Slides its node away from the place that its layout gives it, and back.</summary>
public sealed class Slide() : Tween<Vector2>(default)
{
    protected override void Show(float factor)
    {
        if (Node.Get<LayoutBox>() is { } place)
            place.MoveAway(Vector2.Lerp(From, To, factor));
        else
            Node.Position = new(Vector2.Lerp(From, To, factor), Node.Position.Z);
    }
}

public sealed class TweenScale() : Tween<Vector3>(Vector3.One)
{
    protected override void Show(float factor) => Node.Scale = Vector3.Lerp(From, To, factor);
}

/// <summary>Rotates its node in the plane of the screen, by any number of degrees, also over 360.</summary>
public sealed class TweenRotation() : Tween<float>(0)
{
    protected override void Show(float factor) =>
        Node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(From + (To - From) * factor));
}

/// <summary>Lets its widget grow downwards.</summary>
public sealed class TweenHeight() : Tween<float>(100)
{
    protected override void Show(float factor)
    {
        if (Node.Get<Widget>() is not { } widget)
            return;

        float height = From + (To - From) * factor;
        Node.Position += new Vector3(0, (widget.Size.Y - height) / 2, 0);
        widget.Size = widget.Size with { Y = height };
    }
}

public sealed class TweenAlpha() : Tween<float>(1)
{
    protected override void Show(float factor) => Node.Fade(From + (To - From) * factor);
}

public sealed class TweenColor() : Tween<Vector4>(Vector4.One)
{
    protected override void Show(float factor)
    {
        if (Node.Get<Widget>() is { } widget)
            widget.Color = Vector4.Lerp(From, To, factor);
    }
}

/// <summary>Animates a progress bar from one value to another.</summary>
public sealed class TweenValue() : Tween<float>(0)
{
    protected override void Show(float factor)
    {
        if (Node.Get<Slider>() is { } slider)
            slider.Value = From + (To - From) * factor;
        else if (Node.Get<Sprite>() is { } sprite)
            sprite.Fill = From + (To - From) * factor;
    }
}
