using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Finds a place for a notice: during a fight at the lower edge, between the buttons and below the robots;
/// otherwise at an edge of the screen where it covers no control, nor the player's money or the game's name.
/// </summary>
/// <param name="notice">The panel. Its position is measured from the upper right corner.</param>
/// <param name="height">The preferred distance of its middle from the upper edge.</param>
sealed class NoticeRoom(Node notice, float height)
{
    public const float FromEdge = 20;

    const float Step = 10, FromTop = 2;
    const float BetweenButtons = 15;                        // to the right of the middle of the screen
    const float FromFloor = 4;                              // above the lower edge

    /// <summary>Parts that are no controls, but must stay visible: the player's money, and the game's name.</summary>
    static readonly (string Name, Vector2 Size)[] Sights = [("currency", new(300, 40)), ("logo", new(440, 90))];

    static bool IsInRing => TagTeamController.Instance_TagteamController != null;

    /// <summary>
    /// Tries the right edge first, then the preferred height from right to left, the left edge, the lower edge and the upper edge.
    /// Null if there is no room.
    /// </summary>
    public (Vector3 From, Vector3 To)? Find(Vector2 size)
    {
        Vector2 screen = Screen.Size, half = size / 2;
        if (IsInRing)
        {
            float middle = BetweenButtons - screen.X / 2;
            return (new(middle, -screen.Y - half.Y, 0), new(middle, FromFloor + half.Y - screen.Y, 0));
        }
        float left = half.X + FromEdge - screen.X, right = -half.X - FromEdge, bottom = half.Y + FromEdge - screen.Y, top = -half.Y - FromTop;
        IReadOnlyList<(Vector2, Vector2)> controls = Controls;
        for (float y = -height; y >= bottom; y -= Step)
            if (Fits(new(right, y)))
                return (new(-right, y, 0), new(right, y, 0));
        for (float x = right; x >= left; x -= Step)
            if (Fits(new(x, -height)))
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
    }

    /// <summary>Whether a place is still free. Another screen may have opened meanwhile.</summary>
    public bool IsFree(Vector3 place, Vector2 size) => IsInRing || !IsOver(Controls, new Vector2(place.X, place.Y) + Screen.Size / 2, size);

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
        Vector2 low = middle - size / 2;
        Vector2 high = middle + size / 2;
        foreach (var (left, right) in controls)
            if (left.X <= high.X && right.X >= low.X && left.Y <= high.Y && right.Y >= low.Y)        // touching a control's edge counts, too
                return true;
        return false;
    }
}
