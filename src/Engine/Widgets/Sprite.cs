namespace Clankdown.Engine;

/// <summary>A drawing or a picture, by its name. An unknown name shows nothing.</summary>
public sealed class Sprite : Widget
{
    public string Name { get; set; } = "";

    public Filling Filling { get; set; }

    /// <summary>How much of it is shown, 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    /// <summary>Number of cells into which the filled part is cut.</summary>
    public int Cells { get; set; } = 1;

    /// <summary>Whether it casts a small shadow of its own shape.</summary>
    public bool Shadow { get; set; }

    /// <summary>Additive blending: adds its colour to what is below, as light does.</summary>
    public bool IsLight { get; set; }

    /// <summary>Shows only the head of a portrait.</summary>
    public bool Face { get; set; }

    public void TakeOwnSize()
    {
        if (SpriteTable.Current.SizeOf(Name) is { } size)
            Size = size;
    }

    public static bool Exists(string name) => SpriteTable.Current.Has(name);
}

/// <summary>The side from which a sprite fills up, as in a progress bar. None always shows all of it.</summary>
public enum Filling { None, Left, Right, Up, Round }
