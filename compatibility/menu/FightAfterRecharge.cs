using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>A fight button on the page of the batteries. It is ready as soon as the whole team can pay for the next fight, and gone with the next page before a fight.</summary>
public sealed class FightAfterRecharge : Component
{
    static readonly Vector3 Place = new(-189, 66, 0);       // from the corner

    Node _fight = null!;

    MainMenuContoller Menu => Node.Own<MainMenuContoller>();

    protected override void OnCreate()
    {
        ChosenFight next = Menu.Page is BeforeFightScreen before ? before.Fight : Career.FightAt(Career.Playing);
        _fight = Content.MakePart("screens/parts/fight_button", Menu.obj_RechargeRobotScreen.Node["BottomRight"]);
        _fight.Name = "Fightbutton";
        _fight.Position = Place;
        _fight.Find<Label>("EnergyLabel/Sprite/Label").Text = Currency.EnergySign;
        _fight.Own<Button>().Pressed = _ => Node.Own<WayToFight>().Go(next);
    }

    protected override void OnStep()
    {
        if (Menu.Page is BeforeFightScreen)
        {
            Remove();
            return;
        }

        _fight.Find<Label>("EnergyLabel/Sprite/FightNoLabel").Text = $"{Career.Playing.LadderInfo.m_iEnergyCost}";
        _fight.Own<Button>().Enabled = _fight["fight_button_anim"].On = Fights.CanEnter(CurrentFight.InCareer);
        Menu.obj_RechargeRobotScreen.Node.Find<Label>("scr_description").Term =
            Fights.CanEnter(CurrentFight.InCareer) ? "recharge_screen_text_on_recharge_press" : "recharge_screen_text_on_fight_press";
    }

    protected override void OnDestroy()
    {
        if (_fight.Alive)
            _fight.Destroy();
    }
}
