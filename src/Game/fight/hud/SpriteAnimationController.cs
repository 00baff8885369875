namespace Clankdown.Game;

/// <summary>Animates the sprite beside it with three pictures.</summary>
public sealed class SpriteAnimationController : Component
{
    const int Frames = 3;

    public Sprite? sprite;
    public int counter;
    public int frameCounter;
    public float m_fTimeElaps;

    public float m_fTimePerFrame { get; set; } = 0.1f;

    protected override void OnCreate() => sprite = Node.Get<Sprite>();

    protected override void OnStep()
    {
        m_fTimeElaps += Clock.Game.Step;
        if (m_fTimeElaps < m_fTimePerFrame)
            return;

        frameCounter = ++counter % Frames;
        m_fTimeElaps = 0;
        sprite?.Name = frameCounter switch
        {
            0 => "Electric_Strings_01",
            1 => "Electric_Strings_02",
            _ => "Electric_Strings_03",
        };
    }
}
