using System.Numerics;

namespace Clankdown.Game;

/// <content>The buffs on the HUD.</content>
public sealed partial class HUDScreen
{
    BuffButtons? _buffs;
    Node _redBar = null!, _loot = null!, _lootLanding = null!, _neededSpecial = null!;
    Action? _arrived;

    /// <summary>The node of the buffs: it is not part of this screen, but appears and disappears with it.</summary>
    internal Node? BuffPlace { get; set; }

    /// <summary>Another robot of the player fights: its own buff can be used.</summary>
    public void OfferBuff(int robot)
    {
        if (BuffPlace == null)
            return;

        _buffs ??= new(BuffPlace, ShowWhatBuffNeeds);
        _buffs.Offer(robot);
        if (Teams?.Buffs.Own is { IsActive: true, m_eBuffType: eBuffs.ELECTRIC_STRINGS })
            ShowElectric_stringsEffect();
    }

    public void OnBuffStateChangedEvent(Buff buff)
    {
        Buff? own = Teams?.Buffs.Own;
        bool isOwn = own != null && buff.m_iIndex == own.m_iIndex && buff.m_eBuffType == own.m_eBuffType;
        bool keepsStrings = !isOwn && own is { m_eBuffType: eBuffs.ELECTRIC_STRINGS, state: Buff.BuffState.Active };
        if (!keepsStrings && buff is { m_eBuffType: eBuffs.ELECTRIC_STRINGS, state: Buff.BuffState.Completed })
            HideElectric_stringsEffect();
    }

    /// <summary>Marks those rivals that cannot be tagged in.</summary>
    public void ShowElectric_stringsEffect()
    {
        foreach (TagButton button in _opponentButtons)
            button.HasStrings = button.Index != Teams?.Opponents.Current && CanFight(RobotType.OPPONENT, button.Index);
    }

    public void HideElectric_stringsEffect() => _opponentButtons.ForEach(button => button.HasStrings = false);

    /// <summary>Animates the lost health of the rival.</summary>
    public void ShowDiminisherEffect()
    {
        if (Opponent is not { } hurt)
            return;

        _redBar.Own<Sprite>().Fill = hurt.m_objHealthSystem.GetHealthProgress();
        _redBar.Replay();
    }

    public void HideDiminisherEffect() => _redBar.Rewind();

    /// <summary>Makes all special points of the rival fly to the player's robot.</summary>
    public void PlayThung_WaysAnimation(Action arrived)
    {
        _arrived = arrived;
        TweenPosition way = _loot.Own<TweenPosition>();
        (way.From, way.To) = (GetSpBarPos(1), _lootLanding.World);
        way.Finished = PlayTHung_Ways_WhitePathAnimation;
        _loot.Replay();
    }

    public void PlayTHung_Ways_WhitePathAnimation()
    {
        _loot.On = false;
        _lootLanding.Replay();
        UpdatePlayerSPP_After_Steeling();
    }

    /// <summary>The points have arrived: now the player's robot has them.</summary>
    public void UpdatePlayerSPP_After_Steeling() => _arrived?.Invoke();

    /// <summary>The button was pressed too early: it says what is missing, and if that is a special, the first one flashes.</summary>
    void ShowWhatBuffNeeds(Buff buff)
    {
        bool needsSpecial = buff.m_eBuffType == eBuffs.SP_OVERKILL;
        if (needsSpecial)
            _neededSpecial.Replay();
        Refuse(needsSpecial ? "buff_needs_special"
            : Opponent is { specialMeter.specialPowerPoints: > 0 } ? "buff_needs_room" : "buff_needs_prey");
    }

    void ShowBuffs(bool areShown)
    {
        if (BuffPlace is { Alive: true })
            BuffPlace.On = areShown && _hidePart.Scale != Vector3.Zero;
    }

    void FindBuffEffects()
    {
        _redBar = m_TopRight["redbar"];
        _loot = m_BottomRight["thung_ways_positionanim"];
        _lootLanding = m_BottomLeft["thung_ways_whitepatch"];
        _neededSpecial = m_BottomLeft["needed_special"];
        _redBar.On = _loot.On = _lootLanding.On = _neededSpecial.On = false;
    }
}
