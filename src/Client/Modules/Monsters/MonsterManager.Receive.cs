/*
 * Applies the server's monster replies to the records and then tells the listeners. A handler
 * calls the Receive overload for its message type; the records change first and the signal comes
 * last, so a listener that reads them finds the new state. Where a reply also brings items or
 * coins, as M2C_StrengthenGene does, its handler applies those before calling Receive, so they are
 * current by the time of the signal too.
 */
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace Assets.Modules.Monsters;

public partial class MonsterManager
{
    /// <summary>
    /// The signals are made together with the manager and have no setters, so a listener can hold
    /// on to one for as long as the manager lives.
    /// </summary>
    public Signal<M2C_UpdateMonster> recvUpdateMonster { get; } = new();
    public Signal<M2C_StrengthenMonster> recvStrengthenMonster { get; } = new();
    public Signal<M2C_ExceedMonster> recvExceedMonster { get; } = new();
    public Signal<M2C_FeedMonster> recvFeedMonster { get; } = new();
    public Signal<M2C_MonsterFusion> recvMonsterFusion { get; } = new();
    public Signal<M2C_MonsterFusionSelectSkill> recvMonsterFusionSelectSkill { get; } = new();
    public Signal<M2C_ReleaseMonster> recvReleaseMonster { get; } = new();
    public Signal<M2C_MonsterRename> recvMonsterRename { get; } = new();
    public Signal<M2C_MonsterLock> recvMonsterLock { get; } = new();
    public Signal<M2C_MonsterLearnSkill> recvMonsterLearnSkill { get; } = new();
    public Signal<M2C_StrengthenMonsterSkill> recvStrengthenMonsterSkill { get; } = new();
    public Signal<M2C_MonsterForgetSkill> recvMonsterForgetSkill { get; } = new();
    public Signal<M2C_StrengthenGene> recvStrengthenGene { get; } = new();
    public Signal<M2C_DrawMonsterGene> recvDrawMonsterGene { get; } = new();
    public Signal<M2C_ConfirmChangeGene> recvConfirmChangeGene { get; } = new();

    public void Receive(M2C_UpdateMonster message)
    {
        UpdateMonster(message.Datas);
        recvUpdateMonster.Raise(message);
    }

    public void Receive(M2C_StrengthenMonster message)
    {
        // UpdateMonster takes a collection, so the single monster is wrapped in one; the overloads
        // below do the same.
        UpdateMonster([message.MonsterData]);
        recvStrengthenMonster.Raise(message);
    }

    public void Receive(M2C_ExceedMonster message)
    {
        UpdateMonster([message.MonsterData]);
        // One monster is changed and another is used up, and both steps must be done before the
        // signal.
        DeleteMonster([message.DeleteMonsterData]);
        recvExceedMonster.Raise(message);
    }

    public void Receive(M2C_FeedMonster message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvFeedMonster.Raise(message);
    }

    public void Receive(M2C_MonsterFusion message)
    {
        UpdateMonster([message.UpdateMonster]);
        // This reply already brings a collection of deleted monsters, so unlike the exceed reply
        // it needs no wrapping.
        DeleteMonster(message.DeleteMonsters);
        // The handler writes the fusion log after this method returns, so listeners should take
        // what they need from the message.
        recvMonsterFusion.Raise(message);
    }

    public void Receive(M2C_MonsterFusionSelectSkill message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvMonsterFusionSelectSkill.Raise(message);
    }

    public void Receive(M2C_ReleaseMonster message)
    {
        // A release only takes monsters away, so there is nothing to update.
        DeleteMonster(message.DeleteMonsters);
        recvReleaseMonster.Raise(message);
    }

    public void Receive(M2C_MonsterRename message)
    {
        UpdateMonster([message.MonsterData]);
        recvMonsterRename.Raise(message);
    }

    public void Receive(M2C_MonsterLock message)
    {
        UpdateMonster([message.MonsterData]);
        recvMonsterLock.Raise(message);
    }

    /// <summary>
    /// The one overload here that raises no signal, so no caller should wait for one after
    /// SendSeeing.
    /// </summary>
    public void Receive(M2C_MonsterSeeing message)
    {
        UpdateMonster([message.MonsterData]);
    }

    public void Receive(M2C_MonsterLearnSkill message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvMonsterLearnSkill.Raise(message);
    }

    public void Receive(M2C_StrengthenMonsterSkill message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvStrengthenMonsterSkill.Raise(message);
    }

    public void Receive(M2C_MonsterForgetSkill message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvMonsterForgetSkill.Raise(message);
    }

    public void Receive(M2C_StrengthenGene message)
    {
        // Only the monster is applied here; the handler has already dealt with the items and coins
        // of the same message.
        UpdateMonster([message.UpdateMonster]);
        recvStrengthenGene.Raise(message);
    }

    public void Receive(M2C_DrawMonsterGene message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvDrawMonsterGene.Raise(message);
    }

    public void Receive(M2C_ConfirmChangeGene message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvConfirmChangeGene.Raise(message);
    }
}
