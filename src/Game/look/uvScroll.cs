using System.Numerics;

namespace Clankdown.Game;

/// <summary>Texture animation: shows the cells of a sprite sheet one by one, for animated signs. In a place's recipe "cell X Y" assigns a part to a cell.</summary>
public sealed class uvScroll : Component
{
    const float Seconds = 1;

    /// <summary>Columns and rows of the sheet.</summary>
    public int m_nTattosX { get; set; } = 2;

    public int m_nTattosY { get; set; } = 2;

    /// <summary>Where the current cell begins on the sheet, as shares of the sheet's width and height.</summary>
    public Vector2 Cell => new(_iterator % m_nTattosX / (float)m_nTattosX, _iterator / m_nTattosX / (float)m_nTattosY);

    int _iterator;
    float _elapsed;

    protected override void OnStep()
    {
        _elapsed += Clock.Game.Step;
        if (_elapsed <= Seconds)
            return;

        _elapsed = 0;
        _iterator = (_iterator + 1) % (m_nTattosX * m_nTattosY);
    }
}
