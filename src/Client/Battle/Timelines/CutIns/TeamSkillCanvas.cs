/*
 * Fills the cut-in with the caller's portrait, the names and the party's cards. SetData is the
 * entry: it shows the cards through ShowParty if there is a battle, writes the names if there is a
 * skill, and loads the portrait if the caller resolves to a hero. Call runs only once that
 * portrait is ready and sets its skeleton talking.
 */
using BattleSpace;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Assets.Modules.Battle;

/// <summary>The cut-in of a skill of the whole party: its caller, and the cards of the first heroes who still stand.</summary>
public sealed class TeamSkillCanvas : Component, ITimelineEffect
{
    [Wired("Card")] public Image[] m_HeroCutCards = [];
    [Wired] public CommonHeroPicSet m_HeroCut2 = null!;
    [Wired] public Text m_TeamSkillHeroName = null!;
    [Wired] public Text m_TeamSkillName = null!;

    public void SetData(TimeLineEditor? aTimeLineEditor)
    {
        if (aTimeLineEditor == null)
            return;
        if (aTimeLineEditor.BattleBase is { } battle)
        {
            battle.AnnounceCutIn();
            Get<Canvas>()?.Camera = battle.m_CutInCamera;
            // Only heroes count, and they must still exist and be alive; their order in the unit
            // list decides who gets which card.
            ShowParty([.. battle.AllPlayerUnitList.Where(unit => unit.Alive() && unit.IsAlive && unit.m_BHero?.dataType == BHero.DataType.Hero)]);
        }

        var caller = aTimeLineEditor.Attacker?.m_BHero;
        if (aTimeLineEditor.XmlSkill is { } skill)
            (m_TeamSkillName.Content, m_TeamSkillHeroName.Content) = (skill.Name, caller?.pName ?? "");
        if (SetIn.HeroOf(aTimeLineEditor.BattleBase, aTimeLineEditor.Attacker) is not { } hero)
            return;
        (m_HeroCut2.Look.Talks, m_HeroCut2.Look.Blinks) = (true, false);
        // A hero without a normal expression uses the first group, so the list of groups must not
        // be empty in that case.
        m_HeroCut2.SetPic(hero, ready: () => Call(hero.FindExpression(ExpressionType.Normal) ?? hero.ExpressionGroups[0]));
    }

    /// <summary>All clips of the face loop at once, with the talking mouth; any of them may name the body's instead.</summary>
    private void Call(ExpressionGroup face)
    {
        if (m_HeroCut2.Look.Figure is not { } figure)
            return;
        // The second mouth is preferred, unless it is empty or merely repeats the eye clip; then
        // the first one is taken.
        var mouth = face.MouthPic2.Length > 0 && face.MouthPic2 != face.EyePic1 ? face.MouthPic2 : face.MouthPic1;
        List<string> clips = [.. new[] { face.EyePic1, mouth, face.BrowPic, face.SpecialPic1, face.SpecialPic2 }.Where(name => name.Length > 0).Distinct()];
        var body = HeroLook.TakeIdle(clips);
        // Tracks are emptied first, or clips from an earlier pose would play on where the new list
        // is shorter.
        for (var track = 0; track < SkeletonView.TrackCount; track++)
            figure.Clear(track);
        // The body takes track 0 and the face clips follow from track 1.
        foreach (var (track, clip) in clips.Prepend(body).Index())
            figure.Play(track, clip);
    }

    private void ShowParty(List<BattleUnit> party)
    {
        foreach (var (place, card) in m_HeroCutCards.Index())
        {
            // Spare cards are hidden and spare heroes get none: with five cards and three heroes,
            // the last two cards go dark.
            card.Object.Active = place < party.Count;
            if (party.ElementAtOrDefault(place)?.m_BHero?.xmlHero is { } hero)
                card.Load(hero.CardPath(), isResized: true);
        }
    }
}
