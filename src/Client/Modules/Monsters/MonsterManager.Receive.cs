using GameCore.MonstersGameCore;

namespace Assets.Modules.Monsters;

public partial class MonsterManager
{
    public event Action<M2C_UpdateMonster>? recvUpdateMonster;
    public event Action<M2C_StrengthenMonster>? recvStrengthenMonster;
    public event Action<M2C_ExceedMonster>? recvExceedMonster;
    public event Action<M2C_FeedMonster>? recvFeedMonster;
    public event Action<M2C_MonsterFusion>? recvMonsterFusion;
    public event Action<M2C_MonsterFusionSelectSkill>? recvMonsterFusionSelectSkill;
    public event Action<M2C_ReleaseMonster>? recvReleaseMonster;
    public event Action<M2C_MonsterRename>? recvMonsterRename;
    public event Action<M2C_MonsterLock>? recvMonsterLock;
    public event Action<M2C_MonsterLearnSkill>? recvMonsterLearnSkill;
    public event Action<M2C_StrengthenMonsterSkill>? recvStrengthenMonsterSkill;
    public event Action<M2C_MonsterForgetSkill>? recvMonsterForgetSkill;
    public event Action<M2C_StrengthenGene>? recvStrengthenGene;
    public event Action<M2C_DrawMonsterGene>? recvDrawMonsterGene;
    public event Action<M2C_ConfirmChangeGene>? recvConfirmChangeGene;

    public void Receive(M2C_UpdateMonster message)
    {
        UpdateMonster(message.Datas);
        recvUpdateMonster?.Invoke(message);
    }

    public void Receive(M2C_StrengthenMonster message)
    {
        UpdateMonster([message.MonsterData]);
        recvStrengthenMonster?.Invoke(message);
    }

    public void Receive(M2C_ExceedMonster message)
    {
        UpdateMonster([message.MonsterData]);
        DeleteMonster([message.DeleteMonsterData]);
        recvExceedMonster?.Invoke(message);
    }

    public void Receive(M2C_FeedMonster message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvFeedMonster?.Invoke(message);
    }

    public void Receive(M2C_MonsterFusion message)
    {
        UpdateMonster([message.UpdateMonster]);
        DeleteMonster(message.DeleteMonsters);
        recvMonsterFusion?.Invoke(message);
    }

    public void Receive(M2C_MonsterFusionSelectSkill message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvMonsterFusionSelectSkill?.Invoke(message);
    }

    public void Receive(M2C_ReleaseMonster message)
    {
        DeleteMonster(message.DeleteMonsters);
        recvReleaseMonster?.Invoke(message);
    }

    public void Receive(M2C_MonsterRename message)
    {
        UpdateMonster([message.MonsterData]);
        recvMonsterRename?.Invoke(message);
    }

    public void Receive(M2C_MonsterLock message)
    {
        UpdateMonster([message.MonsterData]);
        recvMonsterLock?.Invoke(message);
    }

    public void Receive(M2C_MonsterSeeing message)
    {
        UpdateMonster([message.MonsterData]);
    }

    public void Receive(M2C_MonsterLearnSkill message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvMonsterLearnSkill?.Invoke(message);
    }

    public void Receive(M2C_StrengthenMonsterSkill message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvStrengthenMonsterSkill?.Invoke(message);
    }

    public void Receive(M2C_MonsterForgetSkill message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvMonsterForgetSkill?.Invoke(message);
    }

    public void Receive(M2C_StrengthenGene message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvStrengthenGene?.Invoke(message);
    }

    public void Receive(M2C_DrawMonsterGene message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvDrawMonsterGene?.Invoke(message);
    }

    public void Receive(M2C_ConfirmChangeGene message)
    {
        UpdateMonster([message.UpdateMonster]);
        recvConfirmChangeGene?.Invoke(message);
    }
}
