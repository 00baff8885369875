namespace Clankdown.Game;

/// <content>Effects of single robots. Each handler shows the effect of its name; the clips say when, and at which part of the body.</content>
public sealed partial class AnimationEvents
{
    const string Flame = "Vantrix_jetpack_fire";

    [ClipEvent] public void Heart(string part) => ShowAt(part);
    [ClipEvent] public void Shaoshi_hit(string part) => ShowAt(part);
    [ClipEvent] public void Dreadbot_win(string part) => ShowAt(part);
    [ClipEvent] public void Mrsmashy_win(string part) => ShowAt(part);
    [ClipEvent] public void Anubis_win(string part) => ShowAt(part);
    [ClipEvent] public void Cam_click(string part) => ShowAt(part);

    [ClipEvent] public void Threax_traileffect(string part) => ShowOn(part);
    [ClipEvent] public void Secutor_traileffect(string part) => ShowOn(part);
    [ClipEvent] public void Zerog_fire(string part) => ShowOn(part);
    [ClipEvent] public void Duhh_fart(string part) => ShowOn(part);
    [ClipEvent] public void Starfighter_fire(string part) => ShowOn(part);
    [ClipEvent] public void Drakon_win(string part) => ShowOn(part);

    [ClipEvent] public void StartJetpackVfx() => SwitchFlame(true);
    [ClipEvent] public void CloseJetpackVfx() => SwitchFlame(false);

    void SwitchFlame(bool on)
    {
        if (MiddleBody?.Search(Flame) is { } flame)
            flame.On = on;
        else
            Log.Error($"{Node.Name} has no {Flame}");
    }
}
