using static Clankdown.Rules.SpecialPowerMeter;

namespace Clankdown.Game;

/// <summary>The player's three special buttons, and the line above them that says why one does not work yet.</summary>
sealed class SpecialButtons
{
    static readonly eSoundName[] Calls = [eSoundName.X5_sfx_sp1_active, eSoundName.X5_sfx_sp2_active, eSoundName.X5_sfx_sp3_active];

    readonly TagTeamController _fight;
    readonly SpecialButton[] _buttons;
    readonly Node _missing;

    public SpecialButtons(TagTeamController fight, Node corner)
    {
        _fight = fight;
        _buttons = [.. Enumerable.Range(0, Calls.Length).Select(index => new SpecialButton(corner, index, Press, ExplainLock))];
        _missing = corner["missing"];
    }

    public IEnumerable<Node> Nodes => _buttons.Select(button => button.Node);

    AnimationController Robot => _fight.Players.Fighter;

    public void Step()
    {
        foreach (SpecialButton button in _buttons)
            button.Step(Robot);
    }

    public void TakeKeys(Input input)
    {
        for (int i = 0; i < _buttons.Length; i++)
        {
            if (!input.Pressed(FightKeys.Specials[i]))
                continue;

            if (_buttons[i].IsReady(Robot))
                Press(i);
            else if (_buttons[i].IsLocked(Robot))
                ExplainLock(i);
            else
                RingSounds.Refuse();
        }
    }

    public void Press(int special)
    {
        if (_fight.IsPaused || _fight.IsDecided)
            return;

        MenuSounds.PlayTap();
        _fight.Input.Ask(special);
    }

    /// <summary>Another section of the meter is full: its button pulses. While a buff fills the meter the others keep pulsing, and it flashes.</summary>
    public void Wake(SP_LEVEL level)
    {
        int newest = (int)level / Section - 1;
        if (newest < 0)
            return;

        if (newest > 0 || _fight.IsRunning)
            MenuSounds.Play(Calls[newest]);
        bool isFilling = Robot.specialMeter.IsFilling;
        if (!isFilling)
            foreach (SpecialButton older in _buttons[..newest])
                older.Rest();
        _buttons[newest].Wake(isFilling);
    }

    /// <summary>A special or a buff was pressed too early: says what is missing.</summary>
    public void Refuse(string missing)
    {
        RingSounds.Refuse();
        _missing.Own<Label>().Term = missing;
        _missing.Replay();
    }

    void ExplainLock(int special)
    {
        RobotCardInfo robot = Robot.Card;
        Refuse($"special_needs_level|{robot.RobotDisplayName}|{SpecialButton.OpensAt(special, robot)}");
    }
}
