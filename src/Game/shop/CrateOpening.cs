using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The cards of a pack that was just bought. A crate rattles and bursts open, and they come out one by one. A press shows everything at once.
/// </summary>
public sealed class CrateOpening : Component
{
    const float RattleSeconds = 0.9f, JoltSeconds = 0.3f, Tilt = 0.13f, TiltSpeed = 48, Swell = 0.16f;
    const float BurstSeconds = 0.3f, CardSeconds = 0.22f, RobotSeconds = 0.5f;

    Action? _opened;
    Routine? _opening;
    double? _rattle;

    Node Holder => Node["opening"];
    Node Crate => Holder["crate"];
    Grid Cards => Node.Find<Grid>("Grid");
    Node Button => Node.Parent!["Buttons/Center_Btn"];
    Node Words => Node["popMsg1"];

    /// <param name="crate">The crate's picture; null: the cards are visible at once.</param>
    /// <param name="opened">Called when everything is visible, or the pop-up was closed before.</param>
    public void Open(IEnumerable<Gift> contents, string? crate, Action? opened)
    {
        foreach (Gift gift in contents)
            gift.MakeCard(Cards.Node);
        foreach (HitBox card in Cards.Node.All<HitBox>())
            card.Enabled = false;                   // they cannot be pressed
        Cards.Reposition(toStart: true);
        if (crate == null)
        {
            opened?.Invoke();
            return;
        }

        _opened = opened;
        Crate.Own<Sprite>().Name = crate;
        Holder.On = Holder.Own<HitBox>().Enabled = true;
        Show(false);
        _opening = Run(BurstOpen());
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
        Cards.Node.Clear();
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

    IEnumerable<Wait> BurstOpen()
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
        foreach (Node card in Cards.Node.Children)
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
        foreach (Node card in Cards.Node.Children)
            card.On = isShown;
        Words.On = Button.On = isShown;
    }
}
