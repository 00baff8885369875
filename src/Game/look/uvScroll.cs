namespace Clankdown.Game;

/// <summary>Texture animation: shows the cells of a sprite sheet one by one, for animated signs. In a place's recipe "cell X Y" assigns a part to a cell.</summary>
public sealed class uvScroll : Component
{
    /// <summary>Where the cell begins on its sheet, as shares of the sheet's width and height.</summary>
    public const string X = "_UVOffSetX", Y = "_UVOffSetY";

    const float Seconds = 1;

    /// <summary>Columns and rows of the sheet.</summary>
    public int m_nTattosX { get; set; } = 2;

    public int m_nTattosY { get; set; } = 2;

    int _iterator;
    float _elapsed;

    protected override void OnStep()
    {
        _elapsed += Clock.Game.Step;
        if (_elapsed <= Seconds)
            return;

        _elapsed = 0;
        _iterator = (_iterator + 1) % (m_nTattosX * m_nTattosY);
        if (Node.Get<Model>()?.Material is not { } material)
            return;

        int row = _iterator / m_nTattosX;
        int column = _iterator % m_nTattosX;
        material.Values[Y] = new(row / (float)m_nTattosY);
        material.Values[X] = new(column / (float)m_nTattosX);
    }
}
