using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>The light of a fight. It is chosen once, when the arena is loaded.</summary>
public sealed class LightSettingLoader : Component
{
    /// <summary>The renderer draws the arena in it.</summary>
    public LightKey Light { get; set; } = new(0);

    /// <summary>The light in which <see cref="Fights.Chosen"/> would begin now.</summary>
    public static LightKey OfFight(string arena)
    {
        IReadOnlyList<LightKey> lights = ArenaReader.Lights(ContentFolder.Shipped, arena, Arenas.IsLit(arena, Fights.Chosen));
        return LightKey.At(HourOfFight(lights), lights);
    }

    /// <summary>That of its foreman, its ladder or its works; outside the career the time of day. The last foreman has switched off the light of the others.</summary>
    static float HourOfFight(IEnumerable<LightKey> known)
    {
        if (Fights.Chosen is not CareerFight { Place: var place })
            return (float)Clock.Wall.GetLocalNow().TimeOfDay.TotalHours;
        if (Arenas.IsDark(place))
            return LightHour.OfForeman(Career.WorksCount);
        if (place.EndsWorks)
            return LightHour.OfForeman(place.Works + 1);

        float hour = LightHour.OfLadder(place.Works + 1, place.Ladder + 1);
        if (known.Any(light => light.Hour == hour))
            return hour;

        float height = place.Ladder / MathF.Max(1, place.WorksInfo.m_iNoOfLadders - 1);
        return LightHour.OfHeight(height);
    }

    protected override void OnCreate()
    {
        Light = OfFight(App.Current.Scene);
        foreach (IrradianceEnvMap lit in App.Current.Top.All<IrradianceEnvMap>())
            lit.TakeFrom(Light);
    }
}
