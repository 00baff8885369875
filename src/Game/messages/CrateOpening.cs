using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The animation of a crate that was just bought: it rattles, bursts open, and its contents come out one by one. A press shows everything at once.
/// </summary>
public sealed class CrateOpening : Component
{
    const float RattleSeconds = 0.9f, JoltSeconds = 0.3f, Tilt = 0.13f, TiltSpeed = 48, Swell = 0.16f;
    const float BurstSeconds = 0.3f, CardSeconds = 0.22f, RobotSeconds = 0.5f;

    Node? _button;
    Action? _opened;
    IReadOnlyList<Node> _cards = [];
    Routine? _opening;
    double? _rattle;

    Node Holder => field ??= Node["opening"];
    Node Crate => field ??= Holder["crate"];
    Node Words => field ??= Node["popMsg1"];

    /// <param name="cards">The contents, already in their places.</param>
    /// <param name="button">Appears last.</param>
    /// <param name="opened">Called when everything is visible, or the pop-up was closed before.</param>
    public void Play(string picture, IReadOnlyList<Node> cards, Node button, Action? opened)
    {
        _cards = cards;
        _button = button;
        _opened = opened;
        Crate.Own<Sprite>().Name = picture;
        Holder.On = Holder.Own<HitBox>().Enabled = true;
        Show(false);
        _opening = Run(Open());
    }

    protected override void OnStep()
    {
        if (_rattle is not { } start)
            return;

        float share = Clock.Real.Since(start) / RattleSeconds;
        Crate.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Sin(share * TiltSpeed) * Tilt * share);
        Crate.Scale = new(1 + Swell * share, 1 + Swell * share, 1);
    }

    /// <summary>Called when the pop-up closes, possibly during the animation.</summary>
    protected override void OnDisable()
    {
        End();
        Holder.On = false;
    }

    [Press("opening")]
    void End()
    {
        if (_opening == null)
            return;

        _opening.Stop();
        _opening = null;
        _rattle = null;
        Crate.On = Holder.Own<HitBox>().Enabled = false;
        Holder["rays"].On = true;
        Show(true);
        _opened?.Invoke();
    }

    IEnumerable<Wait> Open()
    {
        Crate.On = true;
        _rattle = Clock.Real.Now;
        Holder["flash"].On = Holder["rays"].On = false;
        for (float time = 0; time < RattleSeconds; time += JoltSeconds)
        {
            MenuSounds.Play(eSoundName.X5_sfx_card_shuffle);
            yield return Wait.RealSeconds(JoltSeconds);
        }

        Crate.On = false;
        _rattle = null;
        Holder["flash"].On = Holder["rays"].On = true;
        MenuSounds.Play(eSoundName.X5_sfx_result_slam);
        yield return Wait.RealSeconds(BurstSeconds);
        Words.On = true;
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
        Words.On = isShown;
        _button?.On = isShown;
    }
}
