namespace Clankdown.Compatibility;

/// <summary>For developers: plays the particles beside it, then stops them and changes what is seen.</summary>
public sealed class TestPS : Component
{
    public Node[] m_stuffToHide = [], m_stuffToShow = [];

    public float m_timeTillHidden { get; set; } = 1;

    public void OnShow()
    {
        Node.Get<Particles>()?.Play();
        After(m_timeTillHidden, TimeToShow);
    }

    void TimeToShow()
    {
        Node.Get<Particles>()?.Pause();
        Array.ForEach(m_stuffToShow, node => node.On = true);
        Array.ForEach(m_stuffToHide, node => node.On = false);
    }
}
