/*
 * Keeps the player's heroes and sends the commands that strengthen them, their skills, or raise
 * them by the exceed step. A Send method checks only that its arguments are filled in; whether the
 * hero qualifies is left to the answer. That answer reaches the Receive overload for its type,
 * which stores the hero and then raises the matching signal.
 */
using Assets.Modules.Characters;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;

namespace Assets.Modules.Heros;

[AutoInject]
public class HeroManager(Network network) : HeroManagerBase, ILoginDataWaitable
{
    public Signal<M2C_UpdateHero> recvUpdateHero { get; } = new();
    public Signal<M2C_StrengthenHero> recvStrengthenHero { get; } = new();
    public Signal<M2C_StrengthenHeroSkill> recvStrengthenHeroSkill { get; } = new();
    public Signal<M2C_ExceedHero> recvExceedHero { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<HeroData>? heros)
    {
        base.LoadData(heros);
        LoginDataReady = true;
    }

    /// <summary>
    /// Without a hero or items nothing is sent and the caller isn't told. The items are copied into
    /// a new collection, so the caller may clear its own afterwards.
    /// </summary>
    public void SendStrengthenHero(Guid heroId, IReadOnlyCollection<ItemCnt> items)
    {
        if (heroId != Guid.Empty && items.Count > 0)
            network.SendProtocol(new C2M_StrengthenHero { HeroID = heroId, ItemCnts = [.. items] });
    }

    public void SendStrengthenHeroSkill(Guid heroId, uint skillGroupId)
    {
        // An empty hero id or skill group 0 stands for nothing chosen, so no request goes out.
        if (heroId != Guid.Empty && skillGroupId != 0)
            network.SendProtocol(new C2M_StrengthenHeroSkill { HeroId = heroId, SkillGroupId = skillGroupId });
    }

    public void SendExceedHero(Guid heroId)
    {
        if (heroId != Guid.Empty)
            network.SendProtocol(new C2M_ExceedHero { HeroId = heroId });
    }

    public void Receive(M2C_UpdateHero message)
    {
        // Stored before the signal is raised, so listeners that look up a hero here get the new
        // data.
        UpdateHero(message.Datas);
        recvUpdateHero.Raise(message);
    }

    public void Receive(M2C_StrengthenHero message)
    {
        UpdateHero(message.heroData);
        recvStrengthenHero.Raise(message);
    }

    public void Receive(M2C_StrengthenHeroSkill message)
    {
        UpdateHero(message.Data);
        recvStrengthenHeroSkill.Raise(message);
    }

    public void Receive(M2C_ExceedHero message)
    {
        UpdateHero(message.UpdateHero);
        recvExceedHero.Raise(message);
    }
}
