/*
 * Makes the login wait for the coin data.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Coins;

public class LoginDataWaitable(CoinManager coins) : LoginDataWaitableBase(coins);
