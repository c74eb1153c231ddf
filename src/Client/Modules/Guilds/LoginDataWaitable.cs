/*
 * Names GuildManager as the manager whose login data is awaited.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Guilds;

public class LoginDataWaitable(GuildManager manager) : LoginDataWaitableBase(manager);
