using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The animation of a crate that was just bought: it rattles, bursts open, and its contents come out one by one. A press shows everything at once.
/// </summary>
public sealed class CrateOpening : Component
{
    const float RattleSeconds = 0.9f, JoltSeconds = 0.3f, Tilt = 0.13f, TiltSpeed = 48, Swell = 0.16f;
    const float BurstSeconds = 0.3f, CardSeconds = 0.22f, RobotSeconds = 0.5f;

    Node _stage = null!, _crate = null!, _words = null!;
    Node? _button;
    Action? _opened;
    IReadOnlyList<Node> _cards = [];
    Routine? _opening;
    double? _rattle;

    protected override void OnCreate()
    {
        _stage = Node["opening"];
        _words = Node["popMsg1"];
        _crate = _stage["crate"];
    }

    /// <param name="cards">The contents, already in their places.</param>
    /// <param name="button">Appears last.</param>
    /// <param name="opened">Called when everything is visible, or the pop-up was closed before.</param>
    public void Play(string picture, IReadOnlyList<Node> cards, Node button, Action? opened)
    {
        _cards = cards;
        _button = button;
        _opened = opened;
        _crate.Own<Sprite>().Name = picture;
        _stage.On = _stage.Own<HitBox>().Enabled = true;
        Show(false);
        _opening = Run(Open());
    }

    protected override void OnStep()
    {
        if (_rattle is not { } start)
            return;

        float share = Clock.Real.Since(start) / RattleSeconds;
        _crate.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Sin(share * TiltSpeed) * Tilt * share);
        _crate.Scale = new(1 + Swell * share, 1 + Swell * share, 1);
    }

    /// <summary>Called when the pop-up closes, possibly during the animation.</summary>
    protected override void OnDisable()
    {
        End();
        _stage.On = false;
    }

    [Press("opening")]
    void End()
    {
        if (_opening == null)
            return;

        _opening.Stop();
        _opening = null;
        _rattle = null;
        _crate.On = _stage.Own<HitBox>().Enabled = false;
        _stage["rays"].On = true;
        Show(true);
        _opened?.Invoke();
    }

    IEnumerable<Wait> Open()
    {
        _crate.On = true;
        _rattle = Clock.Real.Now;
        _stage["flash"].On = _stage["rays"].On = false;
        for (float time = 0; time < RattleSeconds; time += JoltSeconds)
        {
            MenuSounds.Play(eSoundName.X5_sfx_card_shuffle);
            yield return Wait.RealSeconds(JoltSeconds);
        }

        _crate.On = false;
        _rattle = null;
        _stage["flash"].On = _stage["rays"].On = true;
        MenuSounds.Play(eSoundName.X5_sfx_result_slam);
        yield return Wait.RealSeconds(BurstSeconds);
        _words.On = true;
        foreach (Node card in _cards)
        {
            bool isRobot = card.Get<RobotCardHandler>() != null;
            MenuSounds.Play(isRobot ? eSoundName.X5_sfx_level_up : eSoundName.X5_sfx_card_assign);
            card.On = true;
            card.ComeOut(CardSeconds);
            yield return Wait.RealSeconds(isRobot ? RobotSeconds : CardSeconds);
        }
        End();
    }

    void Show(bool isShown)
    {
        foreach (Node card in _cards)
            if (card.Alive)
                card.On = isShown;
        _words.On = isShown;
        _button?.On = isShown;
    }
}
