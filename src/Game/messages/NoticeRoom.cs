using System.Numerics;

namespace Clankdown.Game;

/// <summary>Finds a place for a notice at an edge of the screen where it covers nothing that can be pressed, not even on its way there.</summary>
/// <param name="notice">The panel; it is measured from the upper right corner.</param>
/// <param name="height">Its middle below the upper edge, where that is free.</param>
sealed class NoticeRoom(Node notice, float height)
{
    public const float FromEdge = 20;

    const float Step = 10, FromTop = 2;

    /// <summary>What cannot be pressed, but is looked at: what the player owns, and the game's name.</summary>
    static readonly (string Name, Vector2 Size)[] Sights = [("currency", new(300, 40)), ("logo", new(440, 90))];

    /// <summary>Null where there is no room: then it has to wait. Titles stand on the left, so the right edge comes first, then the room beside them.</summary>
    public (Vector3 From, Vector3 To)? Find(Vector2 size)
    {
        Vector2 screen = Screen.Size, half = size / 2;
        float left = half.X + FromEdge - screen.X, right = -half.X - FromEdge, bottom = half.Y + FromEdge - screen.Y, top = -half.Y - FromTop;
        IReadOnlyList<(Vector2, Vector2)> controls = Controls;
        for (float y = -height; y >= bottom; y -= Step)
            if (Fits(new(right, y)))
                return (new(-right, y, 0), new(right, y, 0));
        for (float x = right; x >= left; x -= Step)
            if (IsFreeFromTop(x))
                return (new(x, half.Y + FromEdge, 0), new(x, -height, 0));
        for (float y = -height; y >= bottom; y -= Step)
            if (Fits(new(left, y)))
                return (new(-screen.X - half.X - FromEdge, y, 0), new(left, y, 0));
        for (float x = right; x >= left; x -= Step)
            if (Fits(new(x, bottom)))
                return (new(x, -screen.Y - half.Y - FromEdge, 0), new(x, bottom, 0));
        for (float x = right; x >= left; x -= Step)
            if (Fits(new(x, top)))
                return (new(x, half.Y + FromEdge, 0), new(x, top, 0));
        return null;

        bool Fits(Vector2 middle) => !IsOver(controls, middle + screen / 2, size);

        bool IsFreeFromTop(float x) => !IsOver(controls, new Vector2(x, -(height + half.Y) / 2) + screen / 2, size with { Y = height + half.Y });
    }

    /// <summary>Another page may have come under it.</summary>
    public bool IsFree(Vector2 size) => !IsOver(Controls, new(notice.World.X, notice.World.Y), size);

    IReadOnlyList<(Vector2 Low, Vector2 High)> Controls
    {
        get
        {
            List<(Vector2, Vector2)> places = [.. App.Current.Input.PlacesOfControls(notice)];
            foreach (var (name, size) in Sights)
                if (Node.Named(name) is { World: var middle })
                    places.Add((new Vector2(middle.X, middle.Y) - size / 2, new Vector2(middle.X, middle.Y) + size / 2));
            return places;
        }
    }

    static bool IsOver(IReadOnlyList<(Vector2 Low, Vector2 High)> controls, Vector2 middle, Vector2 size)
    {
        (Vector2 low, Vector2 high) = (middle - size / 2, middle + size / 2);
        foreach (var (left, right) in controls)
            if (left.X <= high.X && right.X >= low.X && left.Y <= high.Y && right.Y >= low.Y)        // a control's edge can be pressed, too
                return true;
        return false;
    }
}
