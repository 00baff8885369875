using System.Numerics;

namespace Clankdown.Game;

/// <summary>Texture animation: shows the cells of a sprite sheet one by one, for animated signs. In a place's recipe "cell X Y" assigns a part to a cell.</summary>
public sealed class uvScroll : Component
{
    const float Seconds = 1;
    const int Columns = 2, Rows = 2;

    int _iterator;
    float _elapsed;

    /// <summary>Where the current cell begins on the sheet, as shares of the sheet's width and height.</summary>
    public Vector2 Cell => new(_iterator % Columns / (float)Columns, _iterator / Columns / (float)Rows);

    protected override void OnStep()
    {
        _elapsed += Clock.Game.Step;
        if (_elapsed <= Seconds)
            return;

        _elapsed = 0;
        _iterator = (_iterator + 1) % (Columns * Rows);
    }
}
