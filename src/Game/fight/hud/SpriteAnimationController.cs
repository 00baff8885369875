namespace Clankdown.Game;

/// <summary>Lets the electric strings flicker that keep a rival on the bench: three pictures, one after the other.</summary>
public sealed class SpriteAnimationController : Component
{
    const float SecondsOfPicture = 0.1f;

    static readonly string[] Pictures = ["Electric_Strings_01", "Electric_Strings_02", "Electric_Strings_03"];

    public Sprite? sprite;

    /// <summary>Which picture is shown, and for how many seconds.</summary>
    public int frameCounter;
    public float m_fTimeElaps;

    protected override void OnCreate() => sprite = Node.Get<Sprite>();

    protected override void OnStep()
    {
        m_fTimeElaps += Clock.Game.Step;
        if (m_fTimeElaps < SecondsOfPicture)
            return;

        m_fTimeElaps = 0;
        frameCounter = (frameCounter + 1) % Pictures.Length;
        sprite?.Name = Pictures[frameCounter];
    }
}
