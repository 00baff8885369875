namespace Clankdown.Compatibility;

/// <summary>Shows the pictures of a sheet on its node, one a second.</summary>
public sealed class uvScroll : Component
{
    const float Seconds = 1;

    /// <summary>Columns and rows of the sheet.</summary>
    public int m_nTattosX { get; set; } = 2;

    public int m_nTattosY { get; set; } = 2;

    int m_iIterator;
    float m_fElpasedTime;

    protected override void OnStep()
    {
        m_fElpasedTime += Clock.Game.Step;
        if (m_fElpasedTime <= Seconds)
            return;

        m_fElpasedTime = 0;
        m_iIterator = (m_iIterator + 1) % (m_nTattosX * m_nTattosY);
        if (Node.Get<Model>()?.Materials is not [var material, ..])
            return;

        material.Values["_UVOffSetY"] = new(m_iIterator / m_nTattosX / (float)m_nTattosY);
        material.Values["_UVOffSetX"] = new(m_iIterator % m_nTattosX / (float)m_nTattosX);
    }
}
