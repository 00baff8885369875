/*
 * Drives one robot's part of the result screen, from its state before the fight to its state after
 * it. Fill must come first: it sets the result and the card that the later steps use, and hides
 * the animated parts. ShowGain, CountBoost and FillBar then play the steps, while ShowEnd stops a
 * running one and jumps to the result. The filled bar and the shortcut both finish in ShowAsNow,
 * which writes the final values and starts the announcement of new specials.
 */
namespace Clankdown.Game;

/// <summary>One robot on the result screen: its card, its time and damage in the fight, and its experience bar with the levels that it reaches.</summary>
public sealed class ResultCard : Component
{
    const string OnBench = "–";
    const float LevelDelay = 1.2f, BlastDelay = 1.4f, BoostSeconds = 0.5f, SpecialSeconds = 1.8f;

    BigRobotCardHandler _card = null!;
    DisplayParam _result = null!;
    /// <summary>
    /// The routine started last by CountBoost or FillBar. ShowEnd stops only this one, so the two
    /// should run one after the other.
    /// </summary>
    Routine? _moving;

    Node Bar => Node["progressBar"];
    Node Gain => Node["xp_gain"];
    Node Flash => Node["bar_foreground"];
    Node MaxLevelText => Node["max_anim"];
    Node LevelLight => Node["levelup_bg"];
    Node Sparks => Node["levelupVFXholder"];
    Node NewSpecial => Node["new_special"];
    Label Numbers => Node.Find<Label>("xp_info");
    Label GainText => Gain.Own<Label>();

    /// <summary>Whether the robot was at its maximum level before the fight, and so has no bar.</summary>
    public bool WasAtMaxLevel => _result.Before.IsHighestLevel;

    float Gained => _result.m_XpGained + _result.m_BoostedXP;

    /// <summary>Shows the robot as it was before the fight.</summary>
    public void Fill(DisplayParam result, RobotFightAnalysis fought)
    {
        _result = result;
        // A robot with 0 seconds did not fight, and gets a dash for both values.
        bool hasFought = fought.Seconds > 0;
        Node.Find<Label>("time_value").Text = hasFought ? Strings.MinutesAndSeconds(fought.Seconds) : OnBench;
        Node.Find<Label>("damage_value").Text = hasFought ? Texts.Number((int)fought.DamageDone) : OnBench;     // the card has one too
        _card = CardMaker.BigRobotCard(RobotFace.Alone(result.Robot), Node.Search("cardholder"));
        _card.LoadVFX();
        _card.UpdateStatsOnLevelUp(_result.Before.Level, _result.Before.Strength.Armor, _result.Before.Strength.Power);
        ShowGain(result.m_XpGained);
        ShowExperience(_result.Before.XP, _result.Before.Level);
        Content.Make("screens/parts/rankup_vfx_" + result.Robot.RobotCardType, Sparks);
        // Each part is switched on by the step that needs it. Sparks being off also tells LevelUp
        // that no level has been reached yet.
        Bar.On = Gain.On = LevelLight.On = Flash.On = MaxLevelText.On = Sparks.On = NewSpecial.On = false;
    }

    /// <summary>Shows the experience gained, or that the maximum was reached before.</summary>
    public void ShowGain()
    {
        if (WasAtMaxLevel)
            ShowMaxLevel();
        else
            Gain.Replay();
    }

    /// <summary>Adds the bonus of support cards.</summary>
    public Routine CountBoost() => _moving = Run(Boost());

    /// <summary>Animates the bar, level by level.</summary>
    public Routine FillBar() => _moving = Run(FillEachLevel());

    /// <summary>Shows the end result at once, without animation.</summary>
    public void ShowEnd()
    {
        // Must come first, or the routine would go on writing its intermediate values over the
        // final ones.
        _moving?.Stop();
        _card.SkipWinScreenAnimations();
        if (_result.ShowLevelUp)
        {
            _card.PlayLevelUpAnimation();
            LevelLight.Replay();
            Sparks.On = true;
        }
        _card.UpdateStatsOnLevelUp(_result.After.Level, _result.After.Strength.Armor, _result.After.Strength.Power);
        Bar.Settle();
        ShowAsNow();
    }

    IEnumerable<Wait> Boost()
    {
        // Runs on real time. With 100 gained and a bonus of 50, the text reads +125 XP after a
        // quarter of a second, at share 0.5.
        for (float share = 0; share < 1; share += Clock.Real.Step / BoostSeconds)
        {
            ShowGain(_result.m_XpGained + _result.m_BoostedXP * share);
            yield return Wait.Step;
        }
        // The loop ends without showing share 1, so the exact total is written here.
        ShowGain(Gained);
    }

    /// <summary>No level takes longer than a second.</summary>
    IEnumerable<Wait> FillEachLevel()
    {
        // Leaves before ShowAsNow, so this path announces no specials.
        if (WasAtMaxLevel)
            yield break;

        Bar.Replay();
        float xp = _result.Before.XP;
        // The only way out is reaching After.Level, so that must not be below Before.Level.
        for (int level = _result.Before.Level; ; level++)
        {
            bool isLast = level == _result.After.Level;
            float end = isLast ? Math.Min(_result.After.XP, Needed(level)) : Needed(level);
            // Say 50 is gained at 80 of 100, ending at 30 in the next level, which needs 200. The
            // bar runs at 50 a second: 0.4 s for the 20 left, then 0.6 s for the 30.
            float perSecond = Math.Min(Gained, Needed(level));
            while (xp < end)
            {
                xp = Math.Min(xp + perSecond * Clock.Real.Step, end);
                ShowExperience(xp, level);
                yield return Wait.Step;
            }
            if (isLast)
                break;

            // The bar stopped at what the level needs, so the next one starts from 0.
            xp -= Needed(level);
            // Passed on step by step within this routine, so that stopping _moving also stops the
            // level-up.
            foreach (Wait wait in LevelUp(level + 1))
                yield return wait;
        }
        if (_result.ShowLevelUp)
            _card.PlayStatsCounter(_result.Before.Strength.Armor, _result.Before.Strength.Power, _result.After.Strength.Armor, _result.After.Strength.Power);
        ShowAsNow();
    }

    IEnumerable<Wait> LevelUp(int level)
    {
        LevelLight.Replay();
        Flash.On = true;
        Flash["foreground_anim"].Replay();
        _card.PlayLevelUpAnimation();
        // Goes straight on if there is no tween or it has ended.
        while (_card.levelUpTextTween is { Active: true })
            yield return Wait.Step;

        _card.PlayLevelUpBgAnim();
        _card.PlayLevelUpVFX();
        MenuSounds.Play(eSoundName.X5_sfx_defeated);
        yield return Wait.RealSeconds(LevelDelay);

        _card.PlayLavelUpTextAnim();
        _card.UpdateLevelUpText(level);
        MenuSounds.Play(eSoundName.X5_sfx_level_text_up);
        Flash.On = false;
        // The sparks and their sounds belong to the first level gained; further levels end here.
        if (Sparks.On)
            yield break;

        Sparks.On = true;
        MenuSounds.Play(eSoundName.X5_sfx_card_active);
        After(BlastDelay, () => MenuSounds.Play(eSoundName.X5_sfx_collect_button));
    }

    /// <summary>Shows the robot as it is after the fight.</summary>
    void ShowAsNow()
    {
        Flash.On = false;
        ShowGain(Gained);
        Gain.Settle();
        ShowExperience(_result.After.XP, _result.After.Level);
        // Has to follow ShowExperience, as it replaces the bar's value with a full one and hides
        // the numbers.
        if (_result.After.IsHighestLevel)
            ShowMaxLevel();
        // Not kept in _moving and not waited for, so FillBar's routine can end while specials are
        // still being announced.
        Run(AnnounceSpecials());
    }

    /// <summary>Announces new specials, one after the other; each only once for a robot.</summary>
    IEnumerable<Wait> AnnounceSpecials()
    {
        foreach (eSpecialPowerType special in _result.NewSpecials)
        {
            // Specials count from 0, but the label and the text key from 1: value 0 gives "1" and
            // "_sp1_title".
            int number = (int)special + 1;
            NewSpecial.Find<Label>("number").Text = $"{number}";
            NewSpecial.Find<Label>("name").Text = Texts.Of($"{_result.Robot.m_eRobotName}_sp{number}_title");
            NewSpecial.Replay();
            MenuSounds.Play(eSoundName.X5_sfx_ladder_unlocked);
            yield return Wait.RealSeconds(SpecialSeconds);
        }
    }

    void ShowMaxLevel()
    {
        Bar.Settle();
        Bar.Own<Slider>().Value = 1;
        Numbers.Node.On = Gain.On = false;
        MaxLevelText.On = true;
        MenuSounds.Play(eSoundName.X5_sfx_maximum);
    }

    /// <summary>
    /// The cast cuts off the fraction, so 124.9 shows as +124 XP while counting.
    /// </summary>
    void ShowGain(float xp) => GainText.Text = $"+{(int)xp} XP";

    void ShowExperience(float xp, int level)
    {
        float needed = Needed(level);
        Bar.Own<Slider>().Value = xp / needed;
        Numbers.Text = $"{Texts.Number((int)xp)}/{Texts.Number((int)needed)}";
    }

    /// <summary>
    /// The calculation takes the level to be reached, hence + 1: filling the bar at level 3 asks
    /// for level 4.
    /// </summary>
    static float Needed(int level) => GameCalculation.Instance.GetXpRequiredForLevelUp(level + 1);
}
