namespace Clankdown.Engine;

/// <summary>A drawing or a picture by its name. An unknown name shows nothing.</summary>
public sealed class Sprite : Widget
{
    public string Name { get; set; } = "";

    /// <summary>A picture from outside, PNG or JPEG, in place of the named one.</summary>
    public byte[]? Picture { get; set; }

    public Filling Filling { get; set; }

    /// <summary>The shown part, 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    /// <summary>Number of cells into which the filling is cut.</summary>
    public int Cells { get; set; } = 1;

    /// <summary>Throws a small shadow of its own shape.</summary>
    public bool Shadow { get; set; }

    /// <summary>Adds its colour to what lies below, as light does.</summary>
    public bool IsLight { get; set; }

    /// <summary>Shows only the head of a robot's or person's picture.</summary>
    public bool Face { get; set; }

    public void TakeOwnSize()
    {
        if (SpriteTable.Current.SizeOf(Name) is { } size)
            Size = size;
    }

    public static bool Exists(string name) => SpriteTable.Current.Has(name);
}
