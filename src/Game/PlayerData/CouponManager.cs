namespace InGame.System;

/// <summary>Redeems coupons.</summary>
public class CouponManager : BaseSystem;
