using System.Numerics;

namespace Clankdown.Game;

/// <summary>The buttons of the player's buffs, one for each robot; only that of the robot in the ring is shown.</summary>
sealed class BuffButtons
{
    readonly TagTeamController _fight;
    readonly Node _place, _neededSpecial;
    readonly SpecialButtons _specials;

    /// <summary>Null if a robot has no buff.</summary>
    readonly Node?[] _buttons;

    public BuffButtons(TagTeamController fight, Node place, SpecialButtons specials, Node corner)
    {
        _fight = fight;
        _place = place;
        _specials = specials;
        _neededSpecial = corner["needed_special"];
        _buttons = [.. fight.Buffs.Taken.Select(Make)];
    }

    public bool IsShown
    {
        set
        {
            if (_place.Alive)
                _place.On = value;
        }
    }

    public void Step()
    {
        for (int i = 0; i < _buttons.Length; i++)
            _buttons[i]?.On = i == _fight.Players.Current;
    }

    public void TakeKeys(Input input)
    {
        if (input.Pressed(FightKeys.Buff) && Array.Find(_buttons, button => button is { Active: true }) is { } shown)
            shown.Own<BuffAnimationController>().OnClick(shown);
    }

    Node? Make(Buff? buff, int place)
    {
        if (buff == null || Content.Make("screens/parts/BuffPrefab", _place) is not { } button)
            return null;

        button.Name = $"{place}";
        button.Position = Vector3.Zero;
        button.Scale = Vector3.One;
        button.On = false;
        button.Add(new BuffAnimationController(buff, Press));
        return button;
    }

    void Press()
    {
        if (_fight.Buffs.Own is { state: Buff.BuffState.Deactive } buff)
            Explain(buff);
        else
            _fight.Buffs.Use();
    }

    /// <summary>The button was pressed too early: says what is missing, and if that is a special, the first one flashes.</summary>
    void Explain(Buff buff)
    {
        if (!_fight.Buffs.AreBothAlive)
        {
            RingSounds.Refuse();
            return;
        }
        if (buff.Info.m_eBuffType == eBuffs.SP_OVERKILL)
        {
            _neededSpecial.Replay();
            _specials.Refuse("buff_needs_special");
        }
        else if (_fight.Opponents.Fighter.specialMeter.SpecialPowerPoints > 0)
            _specials.Refuse("buff_needs_room");
        else
            _specials.Refuse("buff_needs_prey");
    }
}
