Console.WriteLine("Clankdown");
